import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { addYears } from 'date-fns/addYears';
import { endOfMonth } from 'date-fns/endOfMonth';
import { format } from 'date-fns/format';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { parseISO } from 'date-fns/parseISO';
import { setDate } from 'date-fns/setDate';
import { startOfMonth } from 'date-fns/startOfMonth';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';

/** A calendar day as "yyyy-MM-dd", without a time zone. Days can be compared and sorted as texts. */
export type Day = string;

export type DateRange = { start: Day; end: Day };

export const toDay = (date: Date): Day => format(date, 'yyyy-MM-dd');

/** Returns a text for screen readers, such as "Tuesday, March 5". */
export const getDayName = (day: Day): string => formatTimestamp(day, TimestampFormat.WEEKDAY_DATE);

/** Returns the range that the calendar requests for a day: its month, and 30 days on either side. */
export function getRangeAround(day: Day): DateRange {
  const date = parseISO(day);
  return { start: toDay(addDays(startOfMonth(date), -30)), end: toDay(addDays(endOfMonth(date), 30)) };
}

/** Returns the known days at the start of a range, or nothing if its first day isn't known. */
export const getKnownRange = (range: DateRange, read: DateRange | undefined): DateRange | undefined =>
  read && read.start <= range.start && range.start <= read.end
    ? { start: range.start, end: [range.end, read.end].sort()[0]! }
    : undefined;

function getDaysBetween({ start, end }: DateRange): Day[] {
  const days: Day[] = [];
  for (let date = parseISO(start); toDay(date) <= end; date = addDays(date, 1)) days.push(toDay(date));
  return days;
}

/** Adds the days of another range that are missing in `ranges`, which follow each other without a gap. */
export function extendRanges(ranges: readonly DateRange[], { start, end }: DateRange): DateRange[] {
  const [first, last] = [ranges[0]!.start, ranges.at(-1)!.end];
  return [
    ...(start < first ? [{ start, end: toDay(addDays(parseISO(first), -1)) }] : []),
    ...ranges,
    ...(end > last ? [{ start: toDay(addDays(parseISO(last), 1)), end }] : []),
  ];
}

/** The service returns at most this many appointments in one response, and has no further pages. */
const mostAppointments = 100;

/** The response for a range: the number of all appointments, and the days of those that the service returned. */
type Planned = { totalCount: number; days: readonly Day[] };

/**
 * Splits a range in half until the service can return all appointments of each part, or a part is a single day. For a
 * part that hasn't been read yet, the known appointments show whether it probably has too many.
 */
export function getParts(
  range: DateRange,
  getPlanned: (part: DateRange) => Planned | undefined,
  estimate: Planned = { totalCount: 0, days: [] },
): DateRange[] {
  const { totalCount, days: known } = getPlanned(range) ?? estimate;
  if (totalCount <= mostAppointments || range.start === range.end) return [range];
  const days = getDaysBetween(range);
  const middle = Math.floor(days.length / 2);
  const halves = [
    { start: range.start, end: days[middle - 1]! },
    { start: days[middle]!, end: range.end },
  ];
  return halves.flatMap((half) => {
    const days = known.filter((day) => day >= half.start && day <= half.end);
    const share = days.length / Math.max(1, known.length);
    return getParts(half, getPlanned, { totalCount: totalCount * share, days });
  });
}

/** When a maintenance schedule creates its next work order, and how often after that. */
export type Schedule = {
  nextWorkOrderCreationDate: string | null;
  frequencyUnit: string | null;
  frequencyValue: number | null;
  /** The day of a monthly schedule. In a month that is shorter, the last day counts. */
  recurrenceDayOfMonth: number | null;
};

/** Returns the next date of a schedule, or nothing if it doesn't repeat. */
function updateReferenceDate(date: Date, schedule: Schedule): Date | undefined {
  const step = Math.max(1, Math.floor(schedule.frequencyValue ?? 1) || 1);
  const dayOfMonth = schedule.recurrenceDayOfMonth ?? 0;
  if (schedule.frequencyUnit === 'WEEKLY') return addDays(date, 7 * step);
  if (schedule.frequencyUnit === 'YEARLY') return addYears(date, step);
  if (schedule.frequencyUnit !== 'MONTHLY') return undefined;
  const later = addMonths(date, step);
  const hasDay = dayOfMonth >= 1 && dayOfMonth <= 31;
  return hasDay ? setDate(later, Math.min(dayOfMonth, getDaysInMonth(later))) : later;
}

/** Returns the days of a range on which a schedule creates work orders. A daily schedule does so every day. */
export function getOccurrences(schedule: Schedule, range: DateRange): Day[] {
  if (schedule.frequencyUnit === 'DAILY') return getDaysBetween(range);
  const first = new Date(schedule.nextWorkOrderCreationDate ?? Number.NaN);
  if (Number.isNaN(first.getTime())) return [];

  const days: Day[] = [];
  // If the date contains a time, its day in UTC counts.
  let date: Date | undefined = parseISO(first.toISOString().slice(0, 10));
  while (date && toDay(date) <= range.end) {
    if (toDay(date) >= range.start) days.push(toDay(date));
    date = updateReferenceDate(date, schedule);
  }
  return days;
}

const mostDots = 5;

/** Returns the number of dots for each day. */
export function countMarks(days: readonly Day[]): Map<Day, number> {
  const counts = new Map<Day, number>();
  for (const day of days) counts.set(day, Math.min(mostDots, (counts.get(day) ?? 0) + 1));
  return counts;
}

/** A row of the agenda: planned work ("item"), a button to schedule work ("free"), or an empty day ("empty"). */
export type AgendaRow<Item> = {
  key: string;
  day: Day;
  isFirstOfDay: boolean;
  kind: 'item' | 'free' | 'empty';
  item?: Item;
};

/** Returns the rows for a range. From today on, each day except the chosen one starts with a button to choose it. */
export function getAgendaRows<Item extends { day: Day }>(
  items: readonly Item[],
  range: DateRange,
  { today, chosenDay }: { today: Day; chosenDay: Day | undefined },
): AgendaRow<Item>[] {
  const itemsByDay = new Map<Day, Item[]>();
  for (const item of items) itemsByDay.set(item.day, [...(itemsByDay.get(item.day) ?? []), item]);

  return getDaysBetween(range).flatMap((day) => {
    const rows: Pick<AgendaRow<Item>, 'kind' | 'item'>[] = (itemsByDay.get(day) ?? []).map((item) => ({
      kind: 'item',
      item,
    }));
    if (day >= today && day !== chosenDay) rows.unshift({ kind: 'free' });
    if (rows.length === 0) rows.push({ kind: 'empty' });
    return rows.map((row, index) => ({ ...row, key: `${day} ${index}`, day, isFirstOfDay: index === 0 }));
  });
}
