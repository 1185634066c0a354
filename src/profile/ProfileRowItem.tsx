import { ChevronRight } from '#/components/icons/ChevronRight';
import type { Icon } from '#/components/icons/createIcon';
import { Column } from '#/components/layout/Column';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  title: string;
  /** The row's position in its group. The first and the last row have round corners. */
  index: number;
  length: number;
  Icon: Icon;
  onPress(): void;
  showChevron?: boolean;
};

export function ProfileRowItem({ title, index, length, Icon, onPress, showChevron = true }: Props) {
  const { surface, divider } = useTheme().palette;
  const isLast = index === length - 1;
  const topRadius = index === 0 ? 8 : 0;
  const bottomRadius = isLast ? 8 : 0;

  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        padding: 16,
        backgroundColor: surface.default,
        borderTopLeftRadius: topRadius,
        borderTopRightRadius: topRadius,
        borderBottomLeftRadius: bottomRadius,
        borderBottomRightRadius: bottomRadius,
        borderBottomWidth: isLast ? 0 : 1,
        borderBottomColor: divider.default,
      }}
    >
      <Icon size={24} />
      <Column flex={1}>
        <Typography role="body">{title}</Typography>
      </Column>
      {showChevron && <ChevronRight size={24} />}
    </TouchableOpacity>
  );
}
