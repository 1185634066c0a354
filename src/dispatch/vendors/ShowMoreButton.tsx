import { ExpandMore } from '#/components/icons/ExpandMore';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';

type Props = { label: string; onPress(): void };

/** The last row of a list that shows only its first items. */
export const ShowMoreButton = ({ label, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 }}
  >
    <Typography role="body-small-bold">{label}</Typography>
    <ExpandMore size={18} />
  </TouchableOpacity>
);
