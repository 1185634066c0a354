import { formatTimestamp, parseTimestamp, ZonedDateTime } from './dates';

export { TimestampFormat } from './dates';

const hour = 60 * 60 * 1000;
const day = 24 * hour;

const now = () => new ZonedDateTime(new Date());

/** Midnight in UTC of the date that the value shows in its own zone. */
const getCalendarDay = (value: ZonedDateTime) => Date.parse(value.format('YYYY-MM-DD'));

/** Reads a timestamp of the service; one that is missing or unreadable gives an invalid date-time. */
const getMomentFromString = (text: string | null | undefined) =>
  new ZonedDateTime(parseTimestamp(text) ?? new Date(Number.NaN));

/** A function that writes a timestamp of the service in the device's zone, or nothing as an empty text. */
const writeAs = (pattern: string) => (text: string | null | undefined) =>
  getMomentFromString(text).format(pattern);

export const DateHelper = {
  getTodaysDate: () => now().format('MMM D, YYYY'),
  /** Whole calendar days from the first to the second, each taken in its own zone. */
  numberOfDaysBetween: (first: ZonedDateTime, second: ZonedDateTime) =>
    (getCalendarDay(second) - getCalendarDay(first)) / day,
  numberOfDaysFromNow: (value: ZonedDateTime) => DateHelper.numberOfDaysBetween(now(), value),
  getMomentFromString,
  dateFromString: writeAs('MMMM D, YYYY'),
  numberOfHoursBetween: (first: ZonedDateTime, second: ZonedDateTime) =>
    (second.instant.getTime() - first.instant.getTime()) / hour,
  progressDate: writeAs('MMM D, YYYY [at] h:mm A'),
  formatServiceCompletedOnDate: writeAs('MMM D [at] h:mma'),
  formatWorkCompletedOnDate: writeAs('MMMM D [at] h:mma'),
  inboxItemDate: writeAs('MMMM D, YYYY'),
  parseTimestamp,
  formatTimestamp,
};
