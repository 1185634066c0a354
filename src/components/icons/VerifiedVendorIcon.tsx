import { Path, Svg } from 'react-native-svg';

const ink = { stroke: '#EB6A1E', strokeWidth: 2.6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** The badge of vendors that the service has verified. It keeps its colour in every theme. */
export const VerifiedVendorIcon = ({ size }: { size: number }) => (
  <Svg aria-hidden width={size} height={(size * 18) / 26} viewBox="0 0 26 18" fill="none">
    <Path d="M15.2 5.1 A7.2 7.2 0 1 0 16 10.4" {...ink} />
    <Path d="M6.4 9.2 L10.4 13 L23.6 2.4" {...ink} />
  </Svg>
);

VerifiedVendorIcon.iconName = 'VerifiedVendorIcon';
