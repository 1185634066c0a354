import {
  convertToHours,
  convertToSeconds,
  formatDate,
  formatTime,
  formatTimestamp,
  getTimeWindow,
  mergeDateAndTime,
  parseDateFromDateAndTimeString,
  parseTimestamp,
  roundToNext30Minutes,
  TimestampFormat,
} from './dates';

// The tests run in any time zone, so local dates are created from their fields, never from an offset.

test.each([
  ['ISO_DATE', '2024-03-05'],
  ['DATE', 'Mar 5, 2024'],
  ['DATE_LONG_PADDED', 'March 05, 2024'],
  ['DISPLAY_DATE', 'Tue • Mar 5'],
  ['WEEKDAY_DATE', 'Tuesday, March 5'],
  ['MONTH_DAY', 'Mar 5'],
  ['MONTH_DAY_LONG', 'March 5'],
  ['MONTH', 'March'],
  ['MONTH_YEAR', 'Mar 2024'],
  ['MONTH_YEAR_SHORT', "Mar '24"],
  ['MONTH_YEAR_LONG', 'March 2024'],
  ['TIME', '2:30pm'],
  ['TIME_ZONED', '2:30pm EST'],
  ['TIME_DATE_ZONED', '2pm EST on Mar 5, 2024'],
  ['TIME_24_HOUR', '14:30'],
  ['HOUR', '2pm'],
  ['DATE_TIME', 'Mar 5, 2024 at 2:30pm'],
  ['DATE_TIME_ZONED', 'Mar 5, 2024 at 2:30pm EST'],
  ['MONTH_DAY_TIME', 'Mar 5 at 2:30pm'],
  ['MONTH_DAY_TIME_ZONED', 'Mar 5 at 2:30pm EST'],
  ['ZONE', 'EST'],
] as const)('%s writes "%s"', (key, text) => {
  const pattern = TimestampFormat[key];
  expect(formatTimestamp('2024-03-05T19:30:00Z', pattern, { timeZone: 'America/Toronto' })).toBe(text);
});

test.each([
  ['midnight', '2024-03-05T05:00:00Z', 'America/Toronto', 'Mar 5, 2024 at 12:00am EST'],
  ['noon', '2024-03-05T17:00:00Z', 'America/Toronto', 'Mar 5, 2024 at 12:00pm EST'],
  ['before the clocks go forward', '2024-03-10T06:59:59Z', 'America/Toronto', 'Mar 10, 2024 at 1:59am EST'],
  ['after they went forward', '2024-03-10T07:00:00Z', 'America/Toronto', 'Mar 10, 2024 at 3:00am EDT'],
  ['1:30 the first time', '2024-11-03T05:30:00Z', 'America/Toronto', 'Nov 3, 2024 at 1:30am EDT'],
  ['1:30 the second time', '2024-11-03T06:30:00Z', 'America/Toronto', 'Nov 3, 2024 at 1:30am EST'],
  ['a zone of half hours', '2024-07-05T12:00:00Z', 'America/St_Johns', 'Jul 5, 2024 at 9:30am NDT'],
  ['British summer', '2024-07-05T12:00:00Z', 'Europe/London', 'Jul 5, 2024 at 1:00pm BST'],
])('%s in a facility’s zone', (_, value, timeZone, text) => {
  expect(formatTimestamp(value, TimestampFormat.DATE_TIME_ZONED, { timeZone })).toBe(text);
});

test('a phone that always uses the 12-hour format shows the same times', () => {
  const { DateTimeFormat } = Intl;
  jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((locale, options) => new DateTimeFormat(locale, { ...options, hour12: true }));
  const times = ['06:00', '07:00', '18:00', '19:00'].map((time) =>
    formatTimestamp(`2024-03-05T${time}Z`, TimestampFormat.TIME_ZONED, { timeZone: 'America/Winnipeg' }),
  );
  expect(times).toEqual(['12:00am CST', '1:00am CST', '12:00pm CST', '1:00pm CST']);
});

test("without a time zone, times are shown in the device's zone", () => {
  const date = new Date(2024, 6, 5, 14, 30);
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  expect(formatTimestamp(date, TimestampFormat.DATE_TIME)).toBe('Jul 5, 2024 at 2:30pm');
  expect(formatTimestamp(date.getTime(), TimestampFormat.TIME, { timeZone: '' })).toBe('2:30pm');
  expect(formatTimestamp('2024-07-05', TimestampFormat.DATE)).toBe('Jul 5, 2024');
  expect(formatTimestamp(date, 'z')).toBe(formatTimestamp(date, 'z', { timeZone }));
  // A time zone that the phone doesn't know must not crash the screen.
  expect(formatTimestamp(date, TimestampFormat.TIME, { timeZone: 'America/Atlantis' })).toBe('2:30pm');
});

test.each([null, undefined, '', 0, 'soon', '2024-02-30', new Date(Number.NaN)])(
  "%p isn't a timestamp",
  (value) => {
    expect(parseTimestamp(value)).toBeNull();
    expect(formatTimestamp(value, TimestampFormat.DATE_TIME_ZONED)).toBe('');
    expect(getTimeWindow('2024-03-05T19:30:00Z', value, 'America/Toronto')).toBeNull();
    expect(getTimeWindow(value, '2024-03-05T19:30:00Z', 'America/Toronto')).toBeNull();
  },
);

test.each([
  '2024-03-05T19:30:00Z',
  '2024-03-05T19:30:00.000000+00:00',
  '2024-03-05T14:30:00-05:00',
  '2024-03-05 16:00:00-0330',
  '2024-03-06 01:00:00 +05:30',
  Date.UTC(2024, 2, 5, 19, 30),
])('%p is read as the right instant', (value) => {
  expect(parseTimestamp(value)).toEqual(new Date(Date.UTC(2024, 2, 5, 19, 30)));
});

test("a text without an offset is read in the device's zone", () => {
  expect(parseTimestamp('2024-03-05')).toEqual(new Date(2024, 2, 5));
  expect(parseTimestamp('2024-03-05T14:30')).toEqual(new Date(2024, 2, 5, 14, 30));
});

test.each([
  ['one day', '2024-03-05T19:30:00Z', '2024-03-05T21:30:00Z', 'Mar 5, 2:30 pm to 4:30 pm EST'],
  [
    'over midnight',
    '2024-03-06T03:00:00Z',
    '2024-03-06T07:00:00Z',
    'Mar 5, 10:00 pm EST to Mar 6, 2:00 am EST',
  ],
  ['a year apart', '2024-03-05T19:30:00Z', '2025-03-05T21:30:00Z', 'Mar 5, 2:30 pm to 4:30 pm EST'],
])('time window: %s', (_, start, end, text) => {
  expect(getTimeWindow(start, end, 'America/Toronto')).toBe(text);
});

test.each([
  ['2024-03-05', '14:30', 'America/Toronto', '2024-03-05T19:30:00.000Z'],
  ['2024-03-10', '01:59', 'America/Toronto', '2024-03-10T06:59:00.000Z'],
  ['2024-03-10', '03:00', 'America/Toronto', '2024-03-10T07:00:00.000Z'],
  ['2024-11-03', '00:30', 'America/Toronto', '2024-11-03T04:30:00.000Z'],
  ['2024-11-03', '02:00', 'America/Toronto', '2024-11-03T07:00:00.000Z'],
  ['2024-03-31', '02:00', 'Europe/London', '2024-03-31T01:00:00.000Z'],
  ['2024-10-27', '00:00', 'Europe/London', '2024-10-26T23:00:00.000Z'],
])('%s %s in %s is %s', (date, time, timeZone, instant) => {
  expect(mergeDateAndTime(date, time, timeZone).toISOString()).toBe(instant);
});

test("calendar dates and clock times don't depend on a time zone", () => {
  expect(formatDate('2024-03-05')).toBe('Tue, Mar 5');
  expect(formatTime('14:30')).toBe('2:30 PM');
  expect(formatTime('00:05')).toBe('12:05 AM');
  expect(parseDateFromDateAndTimeString('2024-03-05', '14:30:59')).toEqual(new Date(2024, 2, 5, 14, 30));
  expect(parseDateFromDateAndTimeString('2024-03-05')).toEqual(new Date(2024, 2, 5));
});

test("an invalid date or time doesn't become a valid one", () => {
  expect([formatDate('soon'), formatTime('soon'), formatTime('')]).toEqual(['', '', '']);
  expect(mergeDateAndTime('2024-03-05', '', 'America/Toronto').getTime()).toBeNaN();
});

test.each([
  [new Date(2024, 2, 5, 10, 0, 45), new Date(2024, 2, 5, 10, 0, 45)],
  [new Date(2024, 2, 5, 10, 1), new Date(2024, 2, 5, 10, 30)],
  [new Date(2024, 2, 5, 10, 30), new Date(2024, 2, 5, 10, 30)],
  [new Date(2024, 2, 5, 10, 31), new Date(2024, 2, 5, 11, 0)],
  [new Date(2024, 2, 5, 23, 45), new Date(2024, 2, 6, 0, 0)],
])('%s rounds to %s', (date, rounded) => {
  expect(roundToNext30Minutes(date)).toBe(date);
  expect(date).toEqual(rounded);
});

test('durations are converted between hours and seconds', () => {
  expect([1.5, 0, -2, Number.NaN, null].map(convertToSeconds)).toEqual([5400, null, 0, null, null]);
  expect([5400, 0, -2, undefined].map(convertToHours)).toEqual([1.5, null, 0, null]);
});
