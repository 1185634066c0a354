import { ExpectedServiceTimeline as Timeline } from '#/graphql/schema.generated';
import { formatExpectedServiceTimeline, isTimelineChanged } from './expectedServiceTimeline';

const arrival = '2024-03-05T19:00:00Z';

test.each([
  [Timeline.Asap, arrival, 'As soon as possible\n(Additional fees may apply)'],
  [Timeline.SameDay, arrival, 'Same day service\n(Arrive by 2pm EST on Mar 5, 2024)'],
  [Timeline.SameDay, null, 'Same day service'],
  [Timeline.Flexible, arrival, 'Flexible service timeline'],
])('%s with the arrival time %s', (timeline, arrival, text) => {
  expect(formatExpectedServiceTimeline(timeline, arrival, 'America/Toronto')).toBe(text);
});

test.each([
  [Timeline.SameDay, arrival, '2024-03-05T14:00:00-05:00', false],
  [Timeline.SameDay, arrival, '2024-03-05T20:00:00Z', true],
  [Timeline.SameDay, arrival, null, true],
  [Timeline.SameDay, null, null, false],
  [Timeline.Flexible, null, null, true],
])('%s with the arrival %s instead of SAME_DAY with %s is a change: %s', (key, chosen, stored, isChanged) => {
  const timeline = { key: Timeline.SameDay, label: null, isValid: true, validatedAt: null };
  const workOrder = { expectedServiceTimeline: timeline, firstVisitExpectedArrivalTime: stored };
  expect(isTimelineChanged({ ...timeline, key, expectedArrivalTimestamp: chosen }, workOrder)).toBe(
    isChanged,
  );
});
