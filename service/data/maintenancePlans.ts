/** All other details of a plan come from the work order that it created. */
export type MaintenancePlan = { id: string };
