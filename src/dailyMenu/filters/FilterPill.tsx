import { Close } from '#/components/icons/Close';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { TouchableOpacity } from '#/components/Touchable';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { title: string; onRemove(): void };

/** Shows an applied filter, with a button that removes it. */
export function FilterPill({ title, onRemove }: Props) {
  const { palette } = useTheme();
  return (
    <Row
      alignItems="center"
      gap={8}
      paddingVertical={8}
      paddingHorizontal={12}
      borderWidth={1}
      borderRadius={18}
      borderColor={palette.border.highlight}
      backgroundColor={palette.surface.highlightSubdued}
    >
      <Text fontWeight="500" color="onHighlightSubdued">
        {title}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`Remove ${title}`}
        hitSlop={16}
        onPress={onRemove}
      >
        <Close size={14} color="onHighlightSubdued" />
      </TouchableOpacity>
    </Row>
  );
}
