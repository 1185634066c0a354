import type { WorkOrder } from '../../service/data/workOrders';
import { createRecords } from '../../service/records';

/**
 * Returns the sample work order with this problem. Its number can change when samples are added, but its
 * problem doesn't.
 */
export function findSample(problem: string): WorkOrder {
  const workOrder = createRecords().workOrders.find(({ title }) => title.endsWith(problem));
  if (!workOrder) throw new Error(`There is no sample work order "${problem}".`);
  return workOrder;
}

/** Returns the path of a link that opens this work order. */
export const getSamplePath = (problem: string): string => {
  const { id, facility } = findSample(problem);
  return `/${facility.clientOrganization.id}/work-orders/${id}`;
};
