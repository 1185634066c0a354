import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';

type Visit = { startsAt: string; endsAt: string | null };

/** Returns a text such as "2:30pm - 4:30pm EST", or only the start if the end is unknown. */
export function formatVisitHours({ startsAt, endsAt }: Visit): string {
  const start = DateHelper.formatTimestamp(startsAt, TimestampFormat.TIME);
  return endsAt ? `${start} - ${DateHelper.formatTimestamp(endsAt, TimestampFormat.TIME_ZONED)}` : start;
}
