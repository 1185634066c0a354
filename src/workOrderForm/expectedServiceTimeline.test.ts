import { ExpectedServiceTimeline as Timeline } from '#/graphql/schema.generated';
import { formatExpectedServiceTimeline } from './expectedServiceTimeline';

const arrival = '2024-03-05T19:00:00Z';

test.each([
  [Timeline.Asap, arrival, 'As soon as possible\n(Additional fees may apply)'],
  [Timeline.SameDay, arrival, 'Same day service\n(Arrive by 2pm EST on Mar 5, 2024)'],
  [Timeline.SameDay, null, 'Same day service'],
  [Timeline.Flexible, arrival, 'Flexible service timeline'],
])('%s with the arrival time %s', (timeline, arrival, text) => {
  expect(formatExpectedServiceTimeline(timeline, arrival, 'America/Toronto')).toBe(text);
});
