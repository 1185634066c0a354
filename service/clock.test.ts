import { getLocalTime } from './clock';

afterEach(() => jest.useRealTimers());

test('the next day is right even if today has 25 hours', () => {
  jest.useFakeTimers({ now: new Date('2026-11-01T00:30:00-04:00') });
  expect([
    getLocalTime('America/New_York', 0, '22:00'),
    getLocalTime('America/New_York', 1, '02:00'),
  ]).toEqual(['2026-11-02T03:00:00.000Z', '2026-11-02T07:00:00.000Z']);
});
