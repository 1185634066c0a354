import { formatVisitHours } from './formatVisitHours';

const [startsAt, endsAt] = ['2026-03-05T14:30:00', '2026-03-05T16:30:00'];

test.each([
  ['both ends', { startsAt, endsAt }, /^2:30pm - 4:30pm \S+$/],
  ['no end', { startsAt, endsAt: null }, /^2:30pm$/],
  // The service may fail to read the start. If the end stood alone, it would look like the start.
  ['no start', { startsAt: null as never, endsAt }, /^$/],
])('formats the hours of a visit with %s', (_, visit, text) => {
  expect(formatVisitHours(visit)).toMatch(text);
});
