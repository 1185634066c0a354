import { DeviceConfigReadingType, DeviceConfigThresholdType } from '#/graphql/schema.generated';
import { getIncidentTitle, getValueStringWithUnit, incidentDescription, isSnoozed } from './describeIncident';

const { Data, Humidity, Temperature } = DeviceConfigReadingType;

test.each([
  [Temperature, 22, '71°F'],
  [Temperature, 37, '98°F'],
  [Temperature, -20.5, '-5°F'],
  [Temperature, 20, '68°F'],
  [Humidity, 45.9, '45%'],
  [Data, 1.7, '1 hour'],
  [Data, 0.4, '0 hours'],
  [Data, 26, '26 hours'],
])('%s %s is shown as %s', (readingType, value, text) => {
  expect(getValueStringWithUnit({ readingType, value })).toBe(text);
});

test('an incident shows the problem and, if the sensor is silent, the time of its last report', () => {
  const tooLow = { id: '1', readingType: Humidity, thresholdType: DeviceConfigThresholdType.Lower };
  const silent = { id: '2', readingType: Data, thresholdType: null };
  expect(getIncidentTitle(tooLow)).toBe('Humidity Too Low');
  expect(getIncidentTitle({ ...tooLow, thresholdType: null })).toBe('Humidity Too High');

  const createdAt = new Date(2026, 4, 3, 15).toISOString();
  const alerts = [{ id: '1', value: 5, sent: true, createdAt }];
  expect(incidentDescription({ config: silent, alerts })).toMatch(
    /^Last reported at 10am .* on May 3, 2026\.$/,
  );
  expect(incidentDescription({ config: silent, alerts: [] })).toBe('');
  expect(incidentDescription({ config: tooLow, alerts })).toBe('');
});

test('an incident is snoozed if its snooze time is in the future', () => {
  const now = new Date('2026-05-03T12:00:00Z');
  const times = [null, 'soon', '2026-05-03T12:00:00Z', '2026-05-03T12:00:01Z'];
  expect(times.map((time) => isSnoozed(time, now))).toEqual([false, false, false, true]);
});
