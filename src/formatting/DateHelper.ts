import { formatTimestamp, mergeDateAndTime, parseTimestamp } from './dates';

export { getTimeWindow, TimestampFormat } from './dates';

const hour = 60 * 60 * 1000;
const day = 24 * hour;

/** Symbols in patterns such as "MMM D, YYYY [at] h:mma" that are different in Unicode date patterns. */
const bracketSymbols: Record<string, string> = { YYYY: 'yyyy', D: 'd', A: 'a', a: 'aaa' };

const toUnicodePattern = (pattern: string) =>
  pattern.replace(/\[([^\]]*)\]|YYYY|D|A|a/g, (symbol, text) =>
    text === undefined ? bracketSymbols[symbol]! : `'${text}'`,
  );

/** An instant with the time zone in which it is shown. The default is the device's zone. */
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

  /**
   * Formats the instant with a pattern such as "MMM D, YYYY [at] h:mma". Returns an empty text for an invalid
   * instant.
   */
  format(pattern: string): string {
    return formatTimestamp(this.instant, toUnicodePattern(pattern), this);
  }

  isValid(): boolean {
    return !Number.isNaN(this.instant.getTime());
  }

  /** Always false if one of the two is invalid. */
  isBefore(other: ZonedDateTime): boolean {
    return this.instant < other.instant;
  }
}

const now = () => new ZonedDateTime(new Date());

/** Returns midnight in UTC on the date that the value shows in its own zone. */
const getCalendarDay = (value: ZonedDateTime) => Date.parse(value.format('YYYY-MM-DD'));

/** Reads a timestamp from the service. If it is missing or unreadable, returns an invalid `ZonedDateTime`. */
const getMomentFromString = (text: string | null | undefined) =>
  new ZonedDateTime(parseTimestamp(text) ?? new Date(Number.NaN));

/**
 * Returns a function that formats a timestamp from the service in the device's zone. A missing timestamp
 * gives an empty text.
 */
const writeAs = (pattern: string) => (text: string | null | undefined) =>
  getMomentFromString(text).format(pattern);

/** Date formats by their names in the design system. For all other formats, use the patterns in `dates`. */
export const DateHelper = {
  getTodaysDate: () => now().format('MMM D, YYYY'),
  /** Returns the number of calendar days from the first to the second. Each date is taken in its own zone. */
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
