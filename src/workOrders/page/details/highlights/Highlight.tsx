import type { ReactNode } from 'react';
import type { Icon } from '#/components/icons/createIcon';
import { ListItem } from '#/components/ListItem';
import { TextOrView } from '#/components/layout/TextOrView';
import { Typography } from '#/components/Typography';

type Props = {
  icon: Icon;
  title: string;
  subtitle?: ReactNode;
  trackingId?: string;
  onPress?(): void;
  /** Whether the row looks like a link. */
  isLink?: boolean;
};

/** A row with something that is important about the work order now. */
export const Highlight = ({
  icon,
  title,
  subtitle,
  trackingId,
  onPress,
  isLink = Boolean(onPress),
}: Props) => (
  <ListItem icon={icon} role={isLink ? 'navigation' : 'display'} trackingId={trackingId} onPress={onPress}>
    <Typography role="body-bold">{title}</Typography>
    <TextOrView role="body-small" color="subdued">
      {subtitle}
    </TextOrView>
  </ListItem>
);
