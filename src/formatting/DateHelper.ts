import { formatTimestamp, mergeDateAndTime, parseTimestamp } from './dates';

export { getTimeWindow, TimestampFormat } from './dates';

const hour = 60 * 60 * 1000;
const day = 24 * hour;

/** The symbols in which the bracket dialect, "MMM D, YYYY [at] h:mma", differs from the Unicode one. */
const bracketSymbols: Record<string, string> = { YYYY: 'yyyy', D: 'd', A: 'a', a: 'aaa' };

const toUnicodePattern = (pattern: string) =>
  pattern.replace(/\[([^\]]*)\]|YYYY|D|A|a/g, (symbol, text) =>
    text === undefined ? bracketSymbols[symbol]! : `'${text}'`,
  );

/** An instant and the zone in which it is shown: the device's, unless moved to another. */
export class ZonedDateTime {
  constructor(
    readonly instant: Date,
    readonly timeZone?: string,
  ) {}

  inTimeZone(timeZone: string): ZonedDateTime {
    return new ZonedDateTime(this.instant, timeZone);
  }

  /** The first instant of its day in its zone. */
  startOfDay(): ZonedDateTime {
    const date = this.format('YYYY-MM-DD');
    const midnight = this.timeZone
      ? mergeDateAndTime(date, '00:00', this.timeZone)
      : getMomentFromString(date).instant;
    return new ZonedDateTime(midnight, this.timeZone);
  }

  /** The time from the other to this one, in milliseconds. */
  subtract(other: ZonedDateTime): number {
    return this.instant.getTime() - other.instant.getTime();
  }

  /** Writes it by a pattern such as "MMM D, YYYY [at] h:mma"; an invalid one gives an empty text. */
  format(pattern: string): string {
    return formatTimestamp(this.instant, toUnicodePattern(pattern), this);
  }

  isValid(): boolean {
    return !Number.isNaN(this.instant.getTime());
  }

  /** Never true of an invalid one. */
  isBefore(other: ZonedDateTime): boolean {
    return this.instant < other.instant;
  }
}

const now = () => new ZonedDateTime(new Date());

/** Midnight in UTC of the date that the value shows in its own zone. */
const getCalendarDay = (value: ZonedDateTime) => Date.parse(value.format('YYYY-MM-DD'));

/** Reads a timestamp of the service; one that is missing or unreadable gives an invalid date-time. */
const getMomentFromString = (text: string | null | undefined) =>
  new ZonedDateTime(parseTimestamp(text) ?? new Date(Number.NaN));

/** A function that writes a timestamp of the service in the device's zone, or nothing as an empty text. */
const writeAs = (pattern: string) => (text: string | null | undefined) =>
  getMomentFromString(text).format(pattern);

/** Dates as the design system names them. What has no name here is written by the patterns of `dates`. */
export const DateHelper = {
  getTodaysDate: () => now().format('MMM D, YYYY'),
  /** Whole calendar days from the first to the second, each taken in its own zone. */
  numberOfDaysBetween: (first: ZonedDateTime, second: ZonedDateTime) =>
    (getCalendarDay(second) - getCalendarDay(first)) / day,
  numberOfDaysFromNow: (value: ZonedDateTime) => DateHelper.numberOfDaysBetween(now(), value),
  getMomentFromString,
  dateFromString: writeAs('MMMM D, YYYY'),
  numberOfHoursBetween: (first: ZonedDateTime, second: ZonedDateTime) => second.subtract(first) / hour,
  progressDate: writeAs('MMM D, YYYY [at] h:mm A'),
  formatServiceCompletedOnDate: writeAs('MMM D [at] h:mma'),
  formatWorkCompletedOnDate: writeAs('MMMM D [at] h:mma'),
  inboxItemDate: writeAs('MMMM D, YYYY'),
  parseTimestamp,
  formatTimestamp,
};
