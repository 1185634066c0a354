import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';

type Visit = { startsAt: string; endsAt: string | null };

/** "2:30pm - 4:30pm EST"; the start alone where no end is known. */
export function formatVisitHours({ startsAt, endsAt }: Visit): string {
  const start = DateHelper.formatTimestamp(startsAt, TimestampFormat.TIME);
  return endsAt ? `${start} - ${DateHelper.formatTimestamp(endsAt, TimestampFormat.TIME_ZONED)}` : start;
}
