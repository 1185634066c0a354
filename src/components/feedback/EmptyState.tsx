import type { FamilyColor } from '#/theme/colorFamilies';
import { IconWithCircle } from '../IconWithCircle';
import type { Icon } from '../icons/createIcon';
import { Column } from '../layout/Column';
import { Typography } from '../Typography';

type Props = {
  icon: Icon;
  iconColor?: FamilyColor;
  title?: string;
  description?: string;
  /** Leaves out the padding, for a parent that has its own. */
  contained?: boolean;
};

/** Shown instead of an empty or unavailable list. */
export function EmptyState({ icon, iconColor = 'subdued', title, description, contained }: Props) {
  return (
    <Column
      alignItems="center"
      gap={16}
      paddingVertical={contained ? 0 : 16}
      paddingHorizontal={contained ? 0 : 24}
    >
      <IconWithCircle Icon={icon} color={iconColor} circleSize={72} iconSize={32} />
      {title ? (
        <Typography role="heading3" textAlign="center">
          {title}
        </Typography>
      ) : null}
      {description ? (
        <Typography role="body-small" color="subdued" textAlign="center">
          {description}
        </Typography>
      ) : null}
    </Column>
  );
}
