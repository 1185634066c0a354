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

/** Reads a date or a date and time; without an offset it is meant in the device's zone. */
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

/** For comparing timestamps. The engine's own parser doesn't read all that services write. */
export const getTime = (value: Timestamp): number => parseTimestamp(value)?.getTime() ?? Number.NaN;

/**
 * Writes a timestamp by a Unicode date pattern, in the device's zone unless another is given. Nothing or an
 * unreadable text gives an empty text.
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

/** "Mar 5, 2:30 pm to 4:30 pm EST", or with both days when it ends on another. Nothing without both ends. */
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

/** How long ago it was: "5 minutes ago". The phone's clock may be slow: nothing is yet to come. */
export function getAge(value: Timestamp, now: Date): string {
  const instant = parseTimestamp(value);
  return instant ? formatDistance(instant < now ? instant : now, now, { addSuffix: true }) : '';
}

/** A calendar date, "2024-03-05", as "Tue, Mar 5". */
export const formatDate = (date: string): string => formatTimestamp(date, 'EEE, MMM d');

/** A clock time, "14:30", as "2:30 PM". */
export const formatTime = (time: string): string => formatTimestamp(new Date(`2000-01-01T${time}`), 'h:mm a');

/** The instant at which the clocks of a zone show a date, "2024-03-05", and a time, "14:30". */
export const mergeDateAndTime = (date: string, time: string, timeZone: string): Date =>
  fromWallClock(new Date(`${date}T${time}Z`), timeZone);

/** A date, "2024-03-05", and perhaps a time, "14:30", on the device's clock. */
export function parseDateFromDateAndTimeString(date: string, time?: string | null): Date {
  const [year = Number.NaN, month = 1, day = 1] = date.split('-').map(Number);
  const [hours = 0, minutes = 0] = time ? time.split(':').map(Number) : [];
  return new Date(year, month - 1, day, hours, minutes);
}

/** Moves the date itself on to the next half or full hour, unless it stands in the first minute of one. */
export function roundToNext30Minutes(date: Date): Date {
  const minutes = date.getMinutes();
  date.setTime(date.getTime() + (Math.ceil(minutes / 30) * 30 - minutes) * 60_000);
  return date;
}

/** The service keeps durations in seconds, people type them in hours. No duration, or 0, gives null. */
export const convertToSeconds = (hours: number | null | undefined): number | null =>
  hours ? Math.max(0, hours * 3600) : null;

export const convertToHours = (seconds: number | null | undefined): number | null =>
  seconds ? Math.max(0, seconds / 3600) : null;
