import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';

type Visit = { startsAt: string; endsAt: string | null };

/**
 * Returns a text such as "2:30pm - 4:30pm EST", or only the start if the end is unknown. If the start is unknown, the
 * text is empty.
 */
export function formatVisitHours({ startsAt, endsAt }: Visit): string {
  const start = DateHelper.formatTimestamp(startsAt, TimestampFormat.TIME);
  const end = DateHelper.formatTimestamp(endsAt, TimestampFormat.TIME_ZONED);
  return start && end ? `${start} - ${end}` : start;
}
