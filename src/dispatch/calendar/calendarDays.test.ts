import {
  countMarks,
  type DateRange,
  extendRanges,
  getAgendaRows,
  getKnownRange,
  getOccurrences,
  getParts,
  getRangeAround,
  type Schedule,
} from './calendarDays';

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

test('for another month, only the days that aren’t known yet are requested', () => {
  const [december, january] = ['2026-12-10', '2027-01-10'].map(getRangeAround) as [DateRange, DateRange];
  const ranges = extendRanges([december], january);
  expect(ranges).toEqual([december, { start: '2027-01-31', end: '2027-03-02' }]);
  expect(extendRanges(ranges, december)).toEqual(ranges);
  expect(extendRanges([january], december)[0]).toEqual({ start: '2026-11-01', end: '2026-12-01' });
});

const spread = ['2027-01-02', '2027-01-05', '2027-01-07', '2027-01-09'];

test.each<[string, Record<string, [totalCount: number, days: string[]]>, string[]]>([
  ['no appointments are loaded yet', {}, ['02-09']],
  ['one response has all of them', { '02-09': [100, spread] }, ['02-09']],
  ['there are too many for one response', { '02-09': [101, spread] }, ['02-05', '06-09']],
  ['there are too many for two responses', { '02-09': [201, spread] }, ['02-03', '04-05', '06-07', '08-09']],
  ['one half has too many', { '02-09': [101, spread], '06-09': [101, []] }, ['02-05', '06-07', '08-09']],
  [
    'a single day has too many',
    { '02-09': [300, ['2027-01-05']], '05-05': [300, []] },
    ['02-03', '04-04', '05-05', '06-09'],
  ],
])('appointments are read in as few parts as possible if %s', (_, answers, parts) => {
  const getName = ({ start, end }: DateRange) => `${start.slice(-2)}-${end.slice(-2)}`;
  const getPlanned = (part: DateRange) => {
    const [totalCount, days] = answers[getName(part)] ?? [];
    return days && { totalCount: totalCount!, days };
  };
  expect(getParts({ start: '2027-01-02', end: '2027-01-09' }, getPlanned).map(getName)).toEqual(parts);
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

test.each([
  ['all of them', { start: '2027-01-01', end: '2027-03-31' }, { start: '2027-02-01', end: '2027-02-28' }],
  ['the first', { start: '2027-01-01', end: '2027-02-10' }, { start: '2027-02-01', end: '2027-02-10' }],
  ['only the last', { start: '2027-02-10', end: '2027-03-31' }, undefined],
  ['others', { start: '2026-01-01', end: '2026-03-31' }, undefined],
  ['none', undefined, undefined],
])('finds the known days at the start of a range if the service has returned %s', (_, read, known) => {
  expect(getKnownRange({ start: '2027-02-01', end: '2027-02-28' }, read)).toEqual(known);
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
