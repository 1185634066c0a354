import { AnalyticsEventName, ClickElementType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { CardButton } from '#/components/CardButton';
import type { TrackingContext } from '#/components/IconButton';
import type { Icon } from '#/components/icons/createIcon';
import { ListItem } from '#/components/ListItem';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import type { IconColor } from '#/theme/theme';

type Props = {
  icon: Icon;
  iconColor: IconColor;
  label: string;
  description: string;
  onPress(): void;
  trackingContext?: TrackingContext;
};

/** A button for a type of request, with a description. */
export function RequestTypeCard({ icon, iconColor, label, description, onPress, trackingContext }: Props) {
  const track = useTrack();
  const press = () => {
    track(AnalyticsEventName.ELEMENT_CLICKED, {
      trackingId: trackingContext?.trackingId,
      elementType: ClickElementType.SECTION,
      link: trackingContext?.link ?? null,
      label: trackingContext?.label ?? label,
      option: trackingContext?.option ?? null,
    });
    onPress();
  };
  return (
    <CardButton role="button" aria-label={label} accessibilityHint={description} onPress={press}>
      <ListItem role="navigation" icon={icon} iconStyle="icon-circle" iconColor={iconColor}>
        <Column gap={4}>
          <Typography role="body-bold">{label}</Typography>
          <Typography role="body-small" color="subdued">
            {description}
          </Typography>
        </Column>
      </ListItem>
    </CardButton>
  );
}
