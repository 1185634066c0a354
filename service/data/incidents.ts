import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { DeviceConfigReadingType, DeviceConfigThresholdType, IncidentStatus } from '../schema.generated';
import type { Equipment } from './equipment';

/** A period in which a sensor's readings were out of range or missing. */
export type Incident = {
  id: string;
  status: IncidentStatus;
  createdAt: string;
  endedAt: string | null;
  snoozedUntil: string | null;
  equipment: Equipment;
  config: {
    id: string;
    thresholdType: DeviceConfigThresholdType | null;
    readingType: DeviceConfigReadingType;
  };
  alerts: { id: string; value: number; sent: boolean; createdAt: string }[];
};

const tooWarm = { id: globalId('DeviceConfig', 1), thresholdType: 'HIGHER', readingType: 'TEMPERATURE' };
const tooDry = { id: globalId('DeviceConfig', 2), thresholdType: 'LOWER', readingType: 'HUMIDITY' };
const silent = { id: globalId('DeviceConfig', 3), thresholdType: 'HIGHER', readingType: 'DATA' };

/** Incidents of the first equipment with a sensor. `age` is in days, and the default status is RESOLVED. */
const samples: [age: number, config: object, values: number[], status?: IncidentStatus][] = [
  [0.2, tooWarm, [7.4, 8.1, 9.6], 'ONGOING'],
  [0.6, silent, [5, 8], 'ONGOING'],
  [4, tooWarm, [6.8]],
  [9, tooDry, [31.4, 29.9], 'CLOSED'],
  [15, tooWarm, [7.1, 7]],
  [22, silent, [1.7]],
  [30, tooWarm, [6.9]],
  [41, tooDry, [33.2], 'CLOSED'],
  [55, tooWarm, [8.8, 10.2]],
  [70, silent, [26]],
  // This incident is still open because nobody has handled it.
  [84, tooDry, [30.5], 'ONGOING'],
  [120, tooWarm, [7.7]],
];

/** Incidents of the other equipment with sensors. Each item gets one of them in turn. */
const elsewhere: typeof samples = [
  [0.4, tooWarm, [-9.5, -8.2], 'ONGOING'],
  [0.9, silent, [21], 'ONGOING'],
  [1.4, tooDry, [28.8], 'ONGOING'],
  [1.9, tooWarm, [-11.1], 'ONGOING'],
  // This incident has no reading yet.
  [2.3, silent, [], 'ONGOING'],
  [2.6, tooWarm, [-10.4, -10.9, -11.6], 'ONGOING'],
  [3.2, tooDry, [33.9], 'ONGOING'],
  [3.7, silent, [70], 'ONGOING'],
  [5.1, tooWarm, [-12.2], 'ONGOING'],
];

/** Returns the incidents of all sensors, newest first for each piece of equipment. */
export function createIncidents(equipment: Equipment[]): Incident[] {
  const [first, ...others] = equipment.filter(({ devices }) => devices.length > 0);
  const sources = [
    ...samples.map((sample) => ({ item: first!, sample })),
    ...elsewhere.map((sample, index) => ({ item: others[index % others.length]!, sample })),
  ];
  return sources.map(({ item, sample: [age, config, values, status = 'RESOLVED'] }, index) => ({
    id: globalId('Incident', index + 1),
    status,
    createdAt: daysAgo(age),
    endedAt: status === 'ONGOING' ? null : daysAgo(age - 0.1),
    // A user has snoozed this incident for a day.
    snoozedUntil: age === 1.4 ? daysAgo(-0.8) : null,
    equipment: item,
    config: config as Incident['config'],
    alerts: values.map((value, alert) => ({
      id: globalId('IncidentAlert', index * 10 + alert),
      value,
      sent: alert !== 1,
      createdAt: daysAgo(age - alert / 24),
    })),
  }));
}
