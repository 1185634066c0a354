/** The rest of a plan follows from the work order that it made. */
export type MaintenancePlan = { id: string };
