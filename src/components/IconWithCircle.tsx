import {
  colorFamilies,
  type FamilyColor,
  type FamilyRoles,
  highlightFamily,
  neutralFamily,
} from '#/theme/colorFamilies';
import type { Icon } from './icons/createIcon';
import { Circle } from './layout/Circle';

type Props = {
  Icon: Icon;
  color?: FamilyColor;
  circleSize: number;
  iconSize: number;
  /** Fills the inner area of icons that have one. */
  fill?: boolean;
};

const families: Partial<Record<FamilyColor, FamilyRoles>> = { ...colorFamilies, highlight: highlightFamily };

export function IconWithCircle({ Icon, color = 'subdued', circleSize, iconSize, fill = false }: Props) {
  const { surface, content } = families[color] ?? neutralFamily;
  return (
    <Circle size={circleSize} color={surface}>
      <Icon size={iconSize} color={content} fill={fill ? content : undefined} />
    </Circle>
  );
}
