import { Circle, Svg } from 'react-native-svg';

/** The shutter: a white disc in a white ring. */
export function CameraButtonSVG() {
  return (
    <Svg aria-hidden width={84} height={84} viewBox="0 0 84 84">
      <Circle cx={42} cy={42} r={42} fill="#fff" />
      <Circle cx={42} cy={42} r={37} fill="#000" />
      <Circle cx={42} cy={42} r={32} fill="#fff" />
    </Svg>
  );
}
