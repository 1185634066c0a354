import { subHours } from 'date-fns/subHours';
import { describeIdleTime } from './describeIdleTime';

test.each([
  [23, 'No new activity for 0 days'],
  [25, 'No new activity for 1 day'],
  [7 * 24 + 1, 'No new activity for 7 days'],
  [8 * 24 + 1, 'No new activity for 7+ days'],
])('after %i hours: %s', (hours, text) => {
  const now = new Date('2026-06-15T12:00:00Z');
  expect(describeIdleTime(subHours(now, hours).toISOString(), now)).toBe(text);
});
