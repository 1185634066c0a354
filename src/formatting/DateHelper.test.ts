import { DateHelper } from './DateHelper';

const local = new Date(2024, 2, 5, 14, 5).toISOString();

test.each([
  ['dateFromString', 'March 5, 2024'],
  ['inboxItemDate', 'March 5, 2024'],
  ['progressDate', 'Mar 5, 2024 at 2:05 PM'],
  ['formatServiceCompletedOnDate', 'Mar 5 at 2:05pm'],
  ['formatWorkCompletedOnDate', 'March 5 at 2:05pm'],
] as const)('%s writes "%s"', (name, text) => {
  expect(DateHelper[name](local)).toBe(text);
  expect(DateHelper[name]('')).toBe('');
  expect(DateHelper[name]('soon')).toBe('');
});

afterEach(() => jest.useRealTimers());

test("today's date is the date on the device", () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 5, 23, 59) });
  expect(DateHelper.getTodaysDate()).toBe('Mar 5, 2024');
  expect(DateHelper.numberOfDaysFromNow(DateHelper.getMomentFromString('2024-03-06T00:01'))).toBe(1);
});

test('a timestamp is shown in the given time zone, but compared as an instant', () => {
  const start = DateHelper.getMomentFromString('2024-03-05 14:00:00+0000');
  const end = DateHelper.getMomentFromString('2024-03-05T16:00:00.000000+00:00');
  expect(start.inTimeZone('America/New_York').format('MMM D h:mm a z')).toBe('Mar 5 9:00 am EST');
  expect(start.inTimeZone('Europe/London').format('MMM D (ha - ')).toBe('Mar 5 (2pm - ');
  expect([start.isBefore(end), end.isBefore(start), start.isBefore(start)]).toEqual([true, false, false]);

  const unreadable = DateHelper.getMomentFromString('soon');
  expect([start.isValid(), unreadable.isValid()]).toEqual([true, false]);
  expect([unreadable.isBefore(end), end.isBefore(unreadable)]).toEqual([false, false]);
});

test.each([
  ['2024-03-06T04:00:00Z', 'America/Toronto', '2024-03-05T05:00:00.000Z', 23],
  ['2024-03-06T04:00:00Z', 'Europe/London', '2024-03-06T00:00:00.000Z', 4],
])('%s in %s can be moved to the start of its day', (text, timeZone, start, hours) => {
  const moment = DateHelper.getMomentFromString(text).inTimeZone(timeZone);
  expect(moment.startOfDay().instant.toISOString()).toBe(start);
  expect(moment.subtract(moment.startOfDay())).toBe(hours * 3_600_000);
});

test('in the device’s zone a day starts at the device’s midnight', () => {
  const start = DateHelper.getMomentFromString('2024-03-05T14:05').startOfDay();
  expect(start.instant).toEqual(new Date(2024, 2, 5));
  expect(DateHelper.getMomentFromString('soon').startOfDay().isValid()).toBe(false);
});

test.each([
  ['two hours over midnight', '2024-03-06T04:00:00Z', '2024-03-06T06:00:00Z', 1, 2],
  ['backwards', '2024-03-06T06:00:00Z', '2024-03-06T04:00:00Z', -1, -2],
  ['the short day in spring', '2024-03-10T05:00:00Z', '2024-03-11T04:00:00Z', 1, 23],
  ['the long day in autumn', '2024-11-03T04:00:00Z', '2024-11-04T04:30:00Z', 0, 24.5],
])('days and hours between two times: %s', (_, from, to, days, hours) => {
  const first = DateHelper.getMomentFromString(from).inTimeZone('America/Toronto');
  const second = DateHelper.getMomentFromString(to).inTimeZone('America/Toronto');
  expect(DateHelper.numberOfDaysBetween(first, second)).toBe(days);
  expect(DateHelper.numberOfHoursBetween(first, second)).toBe(hours);
});
