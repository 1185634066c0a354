import { daysAgo, getLocalTime } from '../clock';
import { globalId } from '../globalId';
import type { VisitOutcome } from '../schema.generated';
import { getSampleKey } from '../storage';
import type { User } from './users';
import type { Vendor } from './vendors';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** The planned time of a vendor's visit. */
export type Appointment = {
  id: string;
  startsAt: string;
  endsAt: string;
  fulfilledAt: string | null;
  workOrder: WorkOrder;
};

export function createAppointment(source: Source, workOrder: WorkOrder): Appointment | null {
  const id = globalId('Appointment', source.key);
  const { completedOn, facility } = workOrder;
  if (completedOn) {
    const startsAt = daysAgo(source.age / 2 + 0.1);
    return { id, startsAt, endsAt: completedOn, fulfilledAt: completedOn, workOrder };
  }
  if (!source.details.visit) return null;
  const [day, from, to] = source.details.visit;
  const startsAt = getLocalTime(facility.timezone, day, from);
  const endsAt = getLocalTime(facility.timezone, to < from ? day + 1 : day, to);
  return { id, startsAt, endsAt, fulfilledAt: null, workOrder };
}

/** A visit that a vendor's technician has started, and perhaps finished. */
export type Visit = {
  id: string;
  vendor: Vendor | null;
  appointment: Appointment | null;
  startedAt: string;
  endedAt: string | null;
  visitedBy: User | null;
  facilityManagerName: string | null;
  notes: string | null;
  recommendations: string | null;
  /** Keys of the photos in the storage. */
  beforeImages: string[];
  afterImages: string[];
  outcome: VisitOutcome | null;
};

type Report = Partial<Omit<Visit, 'id' | 'startedAt' | 'endedAt'>>;

/** The technicians' reports of past visits during a long repair, newest first. */
const reports: [day: number, from: string, to: string, report: Report][] = [
  [
    -3,
    '09:20',
    '10:45',
    {
      outcome: 'PARTS_NEEDED',
      notes:
        'New upper hinge fitted and adjusted. The door closes, but steam still comes out at the top left.',
      recommendations: 'Replace the gasket all the way round. Until then keep the fan on low.',
      beforeImages: ['door-seal.jpg', 'oven.jpg', 'type-plate.jpg'],
      afterImages: ['door-seal.jpg'],
    },
  ],
  [
    -6,
    '14:05',
    '14:50',
    {
      outcome: 'NEXT_VISIT_REQUIRED',
      facilityManagerName: 'Maya Torres',
      notes: 'Upper hinge and gasket are worn.',
    },
  ],
];

/**
 * Returns the visits for a work order, newest first. If the work is completed, there was one visit. Otherwise
 * the newest visit is still going on.
 */
export function createVisits(
  { key, details }: Source,
  workOrder: WorkOrder,
  visitedBy: User | null,
): Visit[] {
  const { appointment, completedOn, vendor, facility } = workOrder;
  const create = (index: number, startedAt: string, endedAt: string | null, report: Report): Visit => ({
    id: globalId('Visit', key * 10 + index),
    vendor,
    appointment: {
      id: globalId('Appointment', key * 10_000 + index),
      startsAt: startedAt,
      endsAt: new Date(Date.parse(startedAt) + 2 * 60 * 60 * 1000).toISOString(),
      fulfilledAt: endedAt,
      workOrder,
    },
    startedAt,
    endedAt,
    visitedBy,
    facilityManagerName: null,
    notes: null,
    recommendations: null,
    outcome: null,
    ...report,
    beforeImages: (report.beforeImages ?? []).map(getSampleKey),
    afterImages: (report.afterImages ?? []).map(getSampleKey),
  });
  if (appointment && completedOn) {
    return [create(0, appointment.startsAt, completedOn, { appointment, outcome: 'COMPLETED' })];
  }
  if (!details.visits) return [];
  return [
    create(0, daysAgo(0.04), null, { facilityManagerName: 'Grace Okafor', beforeImages: ['oven.jpg'] }),
    ...reports
      .slice(0, details.visits - 1)
      .map(([day, from, to, report], index) =>
        create(
          index + 1,
          getLocalTime(facility.timezone, day, from),
          getLocalTime(facility.timezone, day, to),
          report,
        ),
      ),
  ];
}
