import { daysAgo, getLocalTime } from '../clock';
import { globalId } from '../globalId';
import type { VisitOutcome } from '../schema.generated';
import { getSampleKey } from '../storage';
import type { User } from './users';
import type { Vendor } from './vendors';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** A vendor's visit. */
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

/** A vendor's technician was there, or still is. */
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
  /** The keys under which the storage has the photos. */
  beforeImages: string[];
  afterImages: string[];
  outcome: VisitOutcome | null;
};

type Report = Partial<Omit<Visit, 'id' | 'startedAt' | 'endedAt'>>;

/** What the technicians report of the visits of a long repair, newest first. */
const reports: Report[] = [
  { facilityManagerName: 'Grace Okafor', beforeImages: ['oven.jpg'] },
  {
    outcome: 'PARTS_NEEDED',
    notes: 'New upper hinge fitted and adjusted. The door closes, but steam still comes out at the top left.',
    recommendations: 'Replace the gasket all the way round. Until then keep the fan on low.',
    beforeImages: ['door-seal.jpg', 'oven.jpg', 'type-plate.jpg'],
    afterImages: ['door-seal.jpg'],
  },
  {
    outcome: 'NEXT_VISIT_REQUIRED',
    facilityManagerName: 'Maya Torres',
    notes: 'Upper hinge and gasket are worn.',
  },
];

/** The visits to a work order, newest first. Where nothing is said of them, one completed the work. */
export function createVisits(
  { key, age, details }: Source,
  { appointment, completedOn, vendor }: WorkOrder,
  visitedBy: User | null,
): Visit[] {
  const create = (index: number, startedAt: string, endedAt: string | null, report: Report): Visit => ({
    id: globalId('Visit', key * 10 + index),
    vendor,
    appointment: null,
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
  return reports.slice(0, details.visits ?? 0).map((report, index) => {
    const startedAgo = index === 0 ? 0.04 : (age * index) / reports.length;
    return create(index, daysAgo(startedAgo), index === 0 ? null : daysAgo(startedAgo - 0.06), report);
  });
}
