import { subHours } from 'date-fns/subHours';
import { NoteSource } from '#/graphql/schema.generated';
import { describeIdleTime } from './describeIdleTime';

const now = new Date('2026-06-15T12:00:00Z');
const getTimestamp = (hours: number) => subHours(now, hours).toISOString();

test.each([
  [23, 'No new activity for 0 days'],
  [25, 'No new activity for 1 day'],
  [7 * 24 + 1, 'No new activity for 7 days'],
  [8 * 24 + 1, 'No new activity for 7+ days'],
])('after %i hours: %s', (hours, text) => {
  expect(describeIdleTime({ startedAt: getTimestamp(hours), workOrder: { notes: null } }, now)).toBe(text);
});

test.each([
  ['the vendor wrote yesterday', 'No new activity for 1 day', NoteSource.Vendor, 25],
  ['the service’s staff wrote yesterday', 'No new activity for 1 day', NoteSource.Tavo, 25],
  ['only a colleague wrote yesterday', 'No new activity for 5 days', NoteSource.Client, 25],
  ['nobody knows who wrote yesterday', 'No new activity for 5 days', null, 25],
  ['the vendor last wrote before this step', 'No new activity for 5 days', NoteSource.Vendor, 9 * 24],
])('if %s: %s', (_, text, sourceUserType, hours) => {
  const notes = [
    { sourceUserType: NoteSource.Client, createdAt: getTimestamp(1) },
    { sourceUserType, createdAt: getTimestamp(hours) },
  ];
  const activity = { startedAt: getTimestamp(5 * 24 + 1), workOrder: { notes } };
  expect(describeIdleTime(activity, now)).toBe(text);
});
