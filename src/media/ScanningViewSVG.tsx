import { Path, Svg } from 'react-native-svg';

/** The corners of the area in which the user should hold the code. */
export function ScanningViewSVG() {
  return (
    <Svg aria-hidden width={375} height={192} viewBox="0 0 375 192">
      <Path
        d="M37.5 73V28.5H73M302 28.5h35.5V73M337.5 119v44.5H302M73 163.5H37.5V119"
        fill="none"
        stroke="#fff"
        strokeWidth={11}
      />
    </Svg>
  );
}
