import { View } from 'react-native';
import type { Icon } from '#/components/icons/createIcon';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { colorFamilies, type FamilyRoles, highlightFamily } from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';

const families = { ...colorFamilies, highlight: highlightFamily };

type Props = { Icon: Icon; color: 'highlight' | 'decorative1' | 'decorative4'; description: string };

/** Shows one of the limits of a budget, such as a category. */
export function BudgetSpecificationRow({ Icon, color, description }: Props) {
  const theme = useTheme();
  const { surface, content }: FamilyRoles = families[color];
  return (
    <Row alignItems="center" gap={8}>
      <View style={{ padding: 4, borderRadius: 2, backgroundColor: theme.palette.surface[surface] }}>
        <Icon size={12} color={content} />
      </View>
      <Typography role="body-small" color="subdued" style={{ flex: 1 }}>
        {description}
      </Typography>
    </Row>
  );
}
