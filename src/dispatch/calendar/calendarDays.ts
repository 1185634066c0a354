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

/** A calendar day as "yyyy-MM-dd": the day that it names, wherever the phone is. Days sort like texts. */
export type Day = string;

export type DateRange = { start: Day; end: Day };

export const toDay = (date: Date): Day => format(date, 'yyyy-MM-dd');

/** "Tuesday, March 5", for screen readers. */
export const getDayName = (day: Day): string => formatTimestamp(day, TimestampFormat.WEEKDAY_DATE);

/** What the calendar asks for around a day: its month, and 30 days on either side. */
export function getRangeAround(day: Day): DateRange {
  const date = parseISO(day);
  return { start: toDay(addDays(startOfMonth(date), -30)), end: toDay(addDays(endOfMonth(date), 30)) };
}

/** The days of a range for which the answer is known. They begin with the range's first day, or there are none. */
export const getKnownRange = (range: DateRange, read: DateRange | undefined): DateRange | undefined =>
  read && read.start <= range.start && range.start <= read.end
    ? { start: range.start, end: [range.end, read.end].sort()[0]! }
    : undefined;

function getDaysBetween({ start, end }: DateRange): Day[] {
  const days: Day[] = [];
  for (let date = parseISO(start); toDay(date) <= end; date = addDays(date, 1)) days.push(toDay(date));
  return days;
}

/** Ranges that follow each other, with what they lack of another one. */
export function extendRanges(ranges: readonly DateRange[], { start, end }: DateRange): DateRange[] {
  const [first, last] = [ranges[0]!.start, ranges.at(-1)!.end];
  return [
    ...(start < first ? [{ start, end: toDay(addDays(parseISO(first), -1)) }] : []),
    ...ranges,
    ...(end > last ? [{ start: toDay(addDays(parseISO(last), 1)), end }] : []),
  ];
}

/** The service gives no more appointments at once, and has no pages. */
const mostAppointments = 100;

/** What an answer tells of a range: how many appointments it has, and the days of those that were given. */
type Planned = { totalCount: number; days: readonly Day[] };

/**
 * The parts in which the appointments of a range can be read: it is halved until each part has few enough, or is a
 * single day. A part that seems to have too many, by those that are known, isn't asked for as a whole first.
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

/** When a maintenance schedule makes its next work order, and how often from then on. */
export type Schedule = {
  nextWorkOrderCreationDate: string | null;
  frequencyUnit: string | null;
  frequencyValue: number | null;
  /** The day on which a monthly schedule falls; a shorter month's last day stands in for it. */
  recurrenceDayOfMonth: number | null;
};

/** The next time after a date, or nothing for a schedule that doesn't return. */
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

/** The days of a range on which a schedule makes a work order. A daily one fills all of it. */
export function getOccurrences(schedule: Schedule, range: DateRange): Day[] {
  if (schedule.frequencyUnit === 'DAILY') return getDaysBetween(range);
  const first = new Date(schedule.nextWorkOrderCreationDate ?? Number.NaN);
  if (Number.isNaN(first.getTime())) return [];

  const days: Day[] = [];
  // A moment counts by its date in UTC.
  let date: Date | undefined = parseISO(first.toISOString().slice(0, 10));
  while (date && toDay(date) <= range.end) {
    if (toDay(date) >= range.start) days.push(toDay(date));
    date = updateReferenceDate(date, schedule);
  }
  return days;
}

const mostDots = 5;

/** How many appointments each day is marked with. */
export function countMarks(days: readonly Day[]): Map<Day, number> {
  const counts = new Map<Day, number>();
  for (const day of days) counts.set(day, Math.min(mostDots, (counts.get(day) ?? 0) + 1));
  return counts;
}

/** One line of the agenda: something planned, the offer to plan something, or that nothing is. */
export type AgendaRow<Item> = {
  key: string;
  day: Day;
  isFirstOfDay: boolean;
  kind: 'item' | 'free' | 'empty';
  item?: Item;
};

/** The agenda of a range. From today on, each day but the chosen one begins with the offer to choose it. */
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
