import { Switch } from '#/components/fields/Switch';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { title: string; selected: boolean; onSelectAll(selected: boolean): void };

/** The title of a group of choices, with a switch for all of them. */
export function FilterTitleRow({ title, selected, onSelectAll }: Props) {
  const { palette } = useTheme();
  return (
    <Row
      alignItems="center"
      gap={8}
      padding={16}
      borderTopWidth={1}
      borderBottomWidth={1}
      borderColor={palette.border.subdued}
      backgroundColor={palette.background.default}
    >
      <Text fontSize={16} fontWeight="500" style={{ flex: 1 }}>
        {title}
      </Text>
      <Text fontSize={16}>{JobFilterStrings.selectAll}</Text>
      <Switch
        value={selected}
        onChange={onSelectAll}
        accessibilityLabel={`${JobFilterStrings.selectAll}: ${title}`}
      />
    </Row>
  );
}
