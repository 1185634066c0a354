import { fromWallClock, toWallClock } from '../src/formatting/zones';

const dayLength = 24 * 60 * 60 * 1000;

/** Times are kept as the texts that the schema's DateTime has, all in UTC: they compare as they are. */
export const toTime = (milliseconds: number): string => new Date(milliseconds).toISOString();

export const getNow = (): string => toTime(Date.now());

export const daysAgo = (days: number): string => toTime(Date.now() - days * dayLength);

/**
 * The calendar day ("2026-03-05") somewhere, so many days after today's date there. The days are counted on the clock
 * on the wall: around a change of the clocks they have 23 or 25 hours.
 */
export const getLocalDay = (timezone: string, daysFromToday: number): string =>
  toTime(toWallClock(new Date(), timezone).getTime() + daysFromToday * dayLength).slice(0, 10);

/** A time of day ("14:00") somewhere, so many days after today's date there. */
export function getLocalTime(timezone: string, daysFromToday: number, time: string): string {
  const day = getLocalDay(timezone, daysFromToday);
  return fromWallClock(new Date(`${day}T${time}Z`), timezone).toISOString();
}
