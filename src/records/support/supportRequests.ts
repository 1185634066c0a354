import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { format } from '#/strings/StringTable';
import type { Utils_SupportRequestScreen_EscalationFragment } from './SupportRequestScreen.generated';

type SupportRequest = Utils_SupportRequestScreen_EscalationFragment;

/** Returns the reason for a support request, as the user has chosen or entered it. */
export const getReasonText = ({
  escalationReason,
  otherReason,
}: Pick<SupportRequest, 'escalationReason' | 'otherReason'>): string =>
  (escalationReason?.key === WorkOrderEscalationReason.Other && otherReason) ||
  (escalationReason?.label ?? '');

export const isOpen = ({ resolvedAt }: Pick<SupportRequest, 'resolvedAt'>): boolean => !resolvedAt;

/** Fills a text such as "Requested on {0} at {1}" with the date and the time in the device's time zone. */
export const formatMoment = (text: string, timestamp: string | null): string =>
  format(
    text,
    DateHelper.formatTimestamp(timestamp, TimestampFormat.DATE),
    DateHelper.formatTimestamp(timestamp, TimestampFormat.TIME_ZONED),
  );
