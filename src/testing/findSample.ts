import type { WorkOrder } from '../../service/data/workOrders';
import { createRecords } from '../../service/records';

/** The sample work order with this problem: its number changes when samples are added, the problem doesn't. */
export function findSample(problem: string): WorkOrder {
  const workOrder = createRecords().workOrders.find(({ title }) => title.endsWith(problem));
  if (!workOrder) throw new Error(`There is no sample work order "${problem}".`);
  return workOrder;
}

/** Where a link leads that opens it. */
export const getSamplePath = (problem: string): string => {
  const { id, facility } = findSample(problem);
  return `/${facility.clientOrganization.id}/work-orders/${id}`;
};
