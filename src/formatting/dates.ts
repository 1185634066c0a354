import { format } from 'date-fns/format';
import { formatDistance } from 'date-fns/formatDistance';
import { parseISO } from 'date-fns/parseISO';
import { DateHelperStrings } from '#/strings/DateHelperStrings';
import { format as fill } from '#/strings/StringTable';
import { fromWallClock, getZoneName, toWallClock } from './zones';

/** Patterns for `formatTimestamp`. */
export const TimestampFormat = {
  ISO_DATE: 'yyyy-MM-dd',
  DATE: 'LLL d, yyyy',
  DATE_LONG_PADDED: 'LLLL dd, yyyy',
  DISPLAY_DATE: 'EEE • MMM d',
  WEEKDAY_DATE: 'EEEE, LLLL d',
  MONTH_DAY: 'LLL d',
  MONTH_DAY_LONG: 'LLLL d',
  MONTH: 'LLLL',
  MONTH_YEAR: 'LLL yyyy',
  MONTH_YEAR_SHORT: "LLL ''yy",
  MONTH_YEAR_LONG: 'LLLL yyyy',
  TIME: "h:mmaaaaa'm'",
  TIME_ZONED: "h:mmaaaaa'm' z",
  TIME_DATE_ZONED: "haaaaa'm' z 'on' LLL d, yyyy",
  TIME_24_HOUR: 'HH:mm',
  HOUR: "haaaaa'm'",
  DATE_TIME: "LLL d, yyyy 'at' h:mmaaaaa'm'",
  DATE_TIME_ZONED: "LLL d, yyyy 'at' h:mmaaaaa'm' z",
  MONTH_DAY_TIME: "LLL d 'at' h:mmaaaaa'm'",
  MONTH_DAY_TIME_ZONED: "LLL d 'at' h:mmaaaaa'm' z",
  ZONE: 'z',
} as const;

type Timestamp = string | number | Date | null | undefined;

/** Reads "2024-03-05T19:30:00.000+00:00" as well as "2024-03-05 19:30:00 +0000" and "2024-03-05". */
const timestampPattern =
  /(\d{4}-\d\d-\d\d)(?:\D+(\d\d:\d\d(?::\d\d(?:\.\d+)?)?)\s*(Z|[+-]\d\d(?::?\d\d)?)?)?/i;

/** Reads a date, or a date and time. A text without an offset is read in the device's zone. */
export function parseTimestamp(value: Timestamp): Date | null {
  if (!value) return null;
  let instant: Date;
  if (typeof value === 'string') {
    const [, date, time = '00:00', offset = ''] = timestampPattern.exec(value) ?? [];
    instant = parseISO(`${date}T${time}${offset}`);
  } else {
    instant = new Date(value);
  }
  return Number.isNaN(instant.getTime()) ? null : instant;
}

/** Returns a timestamp in milliseconds, for comparisons. `Date` can't read all formats that services send. */
export const getTime = (value: Timestamp): number => parseTimestamp(value)?.getTime() ?? Number.NaN;

/**
 * Formats a timestamp with a Unicode date pattern. The default is the device's time zone. If the timestamp is
 * missing or unreadable, returns an empty text.
 */
export function formatTimestamp(
  value: Timestamp,
  pattern: string,
  { timeZone }: { timeZone?: string | null } = {},
): string {
  const instant = parseTimestamp(value);
  if (!instant) return '';
  const patternWithZone = pattern.replace(/'[^']*'|z+/g, (piece) =>
    piece.startsWith('z') ? `'${getZoneName(instant, timeZone ?? undefined)}'` : piece,
  );
  return format(timeZone ? toWallClock(instant, timeZone) : instant, patternWithZone);
}

/**
 * Returns a text such as "Mar 5, 2:30 pm to 4:30 pm EST", with both days if they differ. Returns null if one
 * end is missing.
 */
export function getTimeWindow(start: Timestamp, end: Timestamp, timeZone: string): string | null {
  const write = (value: Timestamp, pattern: string) => formatTimestamp(value, pattern, { timeZone });
  const startDay = write(start, 'MMM d');
  const endDay = write(end, 'MMM d');
  if (!startDay || !endDay) return null;

  const zone = write(start, 'zzz');
  const from = `${startDay}, ${write(start, 'h:mm aaa')}`;
  const to = `${write(end, 'h:mm aaa')} ${zone}`;
  return startDay === endDay
    ? fill(DateHelperStrings.timeWindowFormat, from, to)
    : fill(DateHelperStrings.timeWindowFormat, `${from} ${zone}`, `${endDay}, ${to}`);
}

/**
 * Returns an age such as "5 minutes ago". A time in the future counts as now, because the app knows the service's clock
 * only roughly.
 */
export function getAge(value: Timestamp, now: Date): string {
  const instant = parseTimestamp(value);
  return instant ? formatDistance(instant < now ? instant : now, now, { addSuffix: true }) : '';
}

/** Formats a calendar date: "2024-03-05" becomes "Tue, Mar 5". */
export const formatDate = (date: string): string => formatTimestamp(date, 'EEE, MMM d');

/** Formats a clock time: "14:30" becomes "2:30 PM". */
export const formatTime = (time: string): string => formatTimestamp(new Date(`2000-01-01T${time}`), 'h:mm a');

/** Returns the instant of a date ("2024-03-05") and a time ("14:30") in a time zone. */
export const mergeDateAndTime = (date: string, time: string, timeZone: string): Date =>
  fromWallClock(new Date(`${date}T${time}Z`), timeZone);

/** Reads a date ("2024-03-05") and an optional time ("14:30") in the device's zone. */
export function parseDateFromDateAndTimeString(date: string, time?: string | null): Date {
  const [year = Number.NaN, month = 1, day = 1] = date.split('-').map(Number);
  const [hours = 0, minutes = 0] = time ? time.split(':').map(Number) : [];
  return new Date(year, month - 1, day, hours, minutes);
}

/** Changes the given date to the next half or full hour. A date in the first minute of one doesn't change. */
export function roundToNext30Minutes(date: Date): Date {
  const minutes = date.getMinutes();
  date.setTime(date.getTime() + (Math.ceil(minutes / 30) * 30 - minutes) * 60_000);
  return date;
}

/**
 * Converts hours, which users enter, to seconds, which the service stores. Returns null if there is no
 * duration, or if it is 0.
 */
export const convertToSeconds = (hours: number | null | undefined): number | null =>
  hours ? Math.max(0, hours * 3600) : null;

export const convertToHours = (seconds: number | null | undefined): number | null =>
  seconds ? Math.max(0, seconds / 3600) : null;
