import { daysAgo, getLocalTime } from '../clock';
import { globalId } from '../globalId';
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
