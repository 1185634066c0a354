import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { ListItem } from '#/components/ListItem';
import { Typography } from '#/components/Typography';
import { SupportRequestListItemStrings } from '#/strings/SupportRequestListItemStrings';
import type { Utils_SupportRequestScreen_EscalationFragment } from './SupportRequestScreen.generated';
import { formatMoment, getReasonText, isOpen } from './supportRequests';

type Props = { escalation: Utils_SupportRequestScreen_EscalationFragment; onPress(): void };

/** The reason for a support request, and when it was created or resolved. */
export const SupportRequestListItem = ({ escalation, onPress }: Props) => (
  <ListItem
    role="navigation"
    iconStyle="icon-contained"
    icon={FlagPlain3}
    iconColor={isOpen(escalation) ? 'critical' : 'success'}
    onPress={onPress}
  >
    <Typography role="body-small-bold">{getReasonText(escalation)}</Typography>
    <Typography role="body-small" color="subdued">
      {isOpen(escalation)
        ? formatMoment(SupportRequestListItemStrings.requestedOn, escalation.createdAt)
        : formatMoment(SupportRequestListItemStrings.resolvedOn, escalation.resolvedAt)}
    </Typography>
  </ListItem>
);
