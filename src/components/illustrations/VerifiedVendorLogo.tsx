import { G, Path, Svg } from 'react-native-svg';
import { wordmark } from './Logo';

/** The service's name with the check mark of verified vendors. */
export function VerifiedVendorLogo({ width, color }: { width: number; color: string }) {
  return (
    <Svg
      aria-hidden
      width={width}
      height={(width * 40) / 141}
      viewBox="0 0 141 40"
      fill={color}
      fillRule="evenodd"
    >
      <G transform="translate(1 4) scale(1.5) translate(-48 -11.6)">
        <Path d={wordmark} />
      </G>
      <Path d="M120 21.5L123 18.5L127.5 23L137 11.5L140.2 14.2L127.8 29.2Z" />
    </Svg>
  );
}
