import type { ComponentType } from 'react';
import { Path, Svg } from 'react-native-svg';
import { useTheme } from '#/theme/ThemeProvider';
import type { IconColor } from '#/theme/theme';

export type IconProps = {
  /** Width and height in points. */
  size?: number;
  color?: IconColor;
  /** The inner area of a two-tone drawing: a role, or a colour of the palette. */
  fill?: string;
};

/** An icon is known by its name: analytics report it where a control has no label of its own. */
export type Icon = ComponentType<IconProps> & { iconName: string };

/** The parts of a drawing on the 24 × 24 grid. */
type Drawing = {
  /** Closed shapes in the icon's colour; an inner shape is a hole. */
  solid?: string;
  /** Lines in the icon's colour. */
  lines?: string;
  /** Closed outlines, filled where the caller asks for it. */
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
    // A browser would squeeze it beside a long text, and its readers announce an image without a name.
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
