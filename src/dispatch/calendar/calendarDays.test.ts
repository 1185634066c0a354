import { countMarks, getAgendaRows, getOccurrences, getRangeAround, type Schedule } from './calendarDays';

const range = { start: '2027-01-02', end: '2027-03-30' };
const plan = (schedule: Partial<Schedule>): Schedule => ({
  nextWorkOrderCreationDate: '2027-01-31',
  frequencyUnit: 'MONTHLY',
  frequencyValue: 1,
  recurrenceDayOfMonth: null,
  ...schedule,
});

test.each<[string, Partial<Schedule>, string[]]>([
  ['monthly on the 31st', { recurrenceDayOfMonth: 31 }, ['2027-01-31', '2027-02-28']],
  ['monthly without a day', {}, ['2027-01-31', '2027-02-28', '2027-03-28']],
  [
    'monthly on another day than the first',
    { recurrenceDayOfMonth: 15 },
    ['2027-01-31', '2027-02-15', '2027-03-15'],
  ],
  ['every two months', { frequencyValue: 2, recurrenceDayOfMonth: 30 }, ['2027-01-31', '2027-03-30']],
  [
    'every four weeks since last year',
    { frequencyUnit: 'WEEKLY', frequencyValue: 4, nextWorkOrderCreationDate: '2026-10-26' },
    ['2027-01-18', '2027-02-15', '2027-03-15'],
  ],
  ['yearly', { frequencyUnit: 'YEARLY', nextWorkOrderCreationDate: '2024-02-29' }, ['2027-02-28']],
  ['a day that no month has', { recurrenceDayOfMonth: -40 }, ['2027-01-31', '2027-02-28', '2027-03-28']],
  ['a frequency of 0', { frequencyValue: 0 }, ['2027-01-31', '2027-02-28', '2027-03-28']],
  ['an unknown unit', { frequencyUnit: 'HOURLY' }, ['2027-01-31']],
  [
    'a date with a time',
    { frequencyUnit: null, nextWorkOrderCreationDate: '2027-01-31T23:30:00Z' },
    ['2027-01-31'],
  ],
  ['an unreadable date', { nextWorkOrderCreationDate: 'soon' }, []],
  ['no date', { nextWorkOrderCreationDate: null }, []],
])('finds the days of a maintenance schedule: %s', (_, schedule, days) => {
  expect(getOccurrences(plan(schedule), range)).toEqual(days);
});

test('a daily schedule falls on each day of the range', () => {
  const days = getOccurrences(plan({ frequencyUnit: 'DAILY', nextWorkOrderCreationDate: null }), range);
  expect([days.length, days[0], days.at(-1)]).toEqual([88, range.start, range.end]);
});

test('the agenda lists planned work, and offers each day from today on except the chosen one', () => {
  const items = [{ day: '2027-01-03' }, { day: '2027-01-05' }, { day: '2027-01-05' }, { day: '2028-01-01' }];
  const rows = getAgendaRows(
    items,
    { start: '2027-01-02', end: '2027-01-05' },
    { today: '2027-01-04', chosenDay: '2027-01-05' },
  );
  expect(rows.map(({ day, kind, isFirstOfDay }) => [day.slice(-2), kind, isFirstOfDay])).toEqual([
    ['02', 'empty', true],
    ['03', 'item', true],
    ['04', 'free', true],
    ['05', 'item', true],
    ['05', 'item', false],
  ]);
});

test('a request covers the month and 30 days on either side; a day has at most five dots', () => {
  expect(getRangeAround('2027-02-14')).toEqual({ start: '2027-01-02', end: '2027-03-30' });
  expect(countMarks([...Array(7).fill('2027-02-14'), '2027-02-15'])).toEqual(
    new Map([
      ['2027-02-14', 5],
      ['2027-02-15', 1],
    ]),
  );
});
