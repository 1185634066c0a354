import { colorFamilies, type FamilyColor, type FamilyRoles, neutralFamily } from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';
import { Row } from './layout/Row';
import { Text } from './Text';

type Props = { label: string; color?: FamilyColor };

const families: Partial<Record<FamilyColor, FamilyRoles>> = colorFamilies;

/** A label in a coloured box. */
export function Badge({ label, color = 'subdued' }: Props) {
  const { palette } = useTheme();
  const { surface, border, content } = families[color] ?? neutralFamily;
  return (
    <Row
      alignItems="center"
      borderWidth={1}
      borderRadius={4}
      paddingHorizontal={11}
      paddingVertical={7}
      backgroundColor={palette.surface[surface]}
      borderColor={palette.border[border]}
    >
      <Text fontWeight="500" color={content}>
        {label}
      </Text>
    </Row>
  );
}
