import { ArrowDown1 } from '#/components/icons/ArrowDown1';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';
import { slopAround } from '#/components/touchArea';
import { FilterStrings } from '#/strings/FilterStrings';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { onClick(isOpen: true): void };

/** Opens the filters of a list. */
export function FiltersButton({ onClick }: Props) {
  const { palette } = useTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={{ top: slopAround(34), bottom: slopAround(34) }}
      onPress={() => onClick(true)}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        gap: 8,
        paddingVertical: 8,
        paddingHorizontal: 12,
        borderWidth: 1,
        borderRadius: 8,
        borderColor: palette.border.default,
        backgroundColor: palette.surface.default,
      }}
    >
      <Typography role="label-enclosed">{FilterStrings.filters}</Typography>
      <ArrowDown1 size={16} />
    </TouchableOpacity>
  );
}
