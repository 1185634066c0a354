import { Path, Svg } from 'react-native-svg';

/** Shown to users who have no work order yet. Its colours don't follow the theme. */
export function WrenchSVG() {
  return (
    <Svg aria-hidden width={160} height={116} viewBox="0 0 160 116" fill="none">
      <Path
        d="M24 40C32 14 58 4 82 7c22 3 34-4 50 10 16 15 20 40 9 60-10 19-32 29-60 27-22-1-44 3-56-12C12 78 18 60 24 40Z"
        fill="#F2EFFC"
      />
      <Path
        d="M106.9 37.6L96.5 47.9L89.1 40.5L99.4 30.1A16.8 16.8 0 0 0 76.3 51.4L55.9 71.7A6.6 6.6 0 0 0 65.3 81.1L85.6 60.7A16.8 16.8 0 0 0 106.9 37.6Z"
        fill="#FFFFFF"
        stroke="#0F101A"
        strokeWidth={2.5}
        strokeLinejoin="round"
      />
    </Svg>
  );
}
