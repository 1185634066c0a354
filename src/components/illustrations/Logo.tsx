import { Path, Svg } from 'react-native-svg';

/** The letters of the service's name, between x = 48 and 125 and y = 11 and 33. */
export const wordmark =
  'M48 12h16v4.5h-5.75V32h-4.5V16.5H48ZM71.5 12h5L85 32h-5l-1.7-4.25h-8.6L68 32h-5ZM74 17.3l-2.7 6.7h5.4ZM81 12h5l5.75 13.8L97.5 12h5L94 32h-4.5ZM114 11.6a10.4 10.4 0 1 0 0 20.8a10.4 10.4 0 0 0 0-20.8ZM114 16.1a5.9 5.9 0 1 0 0 11.8a5.9 5.9 0 0 0 0-11.8Z';

/** The service's mark and name, in one colour. */
export function Logo({ width, color }: { width: number; color: string }) {
  return (
    <Svg
      aria-hidden
      width={width}
      height={(width * 44) / 132}
      viewBox="0 0 132 44"
      fill={color}
      fillRule="evenodd"
    >
      <Path d="M10 4h20a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8H10a8 8 0 0 1-8-8V12a8 8 0 0 1 8-8ZM10 12.5h20v6.25h-6.5V32.5h-7V18.75H10Z" />
      <Path d={wordmark} />
    </Svg>
  );
}
