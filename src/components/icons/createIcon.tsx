import type { ComponentType } from 'react';
import { Path, Svg } from 'react-native-svg';
import { useTheme } from '#/theme/ThemeProvider';
import type { IconColor } from '#/theme/theme';

export type IconProps = {
  /** Width and height in points. */
  size?: number;
  color?: IconColor;
  /** The colour of the inner area in a two-tone drawing. Either a role, or a colour of the palette. */
  fill?: string;
};

/** Analytics events contain the icon's name if its control has no label. */
export type Icon = ComponentType<IconProps> & { iconName: string };

/** The parts of a drawing on the 24 × 24 grid. */
type Drawing = {
  /** Filled shapes in the icon's colour. A shape inside of another one is a hole. */
  solid?: string;
  /** Lines in the icon's colour. */
  lines?: string;
  /** Closed outlines, filled only if the caller passes `fill`. */
  areas?: string;
  strokeWidth?: number;
};

function DrawnIcon({
  size = 24,
  color = 'default',
  fill,
  solid,
  lines,
  areas,
  strokeWidth = 1.75,
}: IconProps & Drawing) {
  const { icon } = useTheme().palette;
  const ink = icon[color];
  const stroke = { stroke: ink, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    // Otherwise, a browser would squeeze the icon beside a long text, and screen readers would read it as an unnamed
    // image.
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none" style={{ flexShrink: 0 }}>
      {areas && <Path d={areas} fill={fill ? (icon[fill as IconColor] ?? fill) : 'none'} {...stroke} />}
      {lines && <Path d={lines} {...stroke} />}
      {solid && <Path d={solid} fill={ink} fillRule="evenodd" clipRule="evenodd" />}
    </Svg>
  );
}

export function createIcon(iconName: string, drawing: Drawing): Icon {
  const icon = (props: IconProps) => <DrawnIcon {...props} {...drawing} />;
  // The function's own name doesn't survive minification.
  return Object.assign(icon, { iconName, displayName: iconName });
}
