import { View } from 'react-native';
import {
  colorFamilies,
  type FamilyColor,
  type FamilyRoles,
  highlightFamily,
  neutralFamily,
} from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';
import type { Icon } from './icons/createIcon';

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
  const { palette } = useTheme();
  const { surface, content } = families[color] ?? neutralFamily;
  return (
    <View
      style={{
        width: circleSize,
        height: circleSize,
        borderRadius: circleSize / 2,
        backgroundColor: palette.surface[surface],
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Icon size={iconSize} color={content} fill={fill ? content : undefined} />
    </View>
  );
}
