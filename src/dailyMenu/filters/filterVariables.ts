import { type ServiceCategory, ServiceType } from '#/graphql/schema.generated';

/** The filters of the daily menu. If the user has chosen nothing, a filter is empty or missing. */
export type DailyMenuFilters = {
  clientId: string;
  facilities: readonly { id: string }[];
  /** True for emergencies only, false for everything else. */
  overtimeApproved?: boolean;
  categories?: ServiceCategory[];
  serviceTypes?: ServiceType[];
};

const getIds = (records: readonly { id: string }[]) => records.map(({ id }) => id);

/** Returns whether work orders must belong to a maintenance plan. With both service types or none, either is fine. */
export function getServiceTypeFilterValueAsBoolean(
  serviceTypes: readonly ServiceType[] | undefined,
): boolean | undefined {
  const withPlan = serviceTypes?.includes(ServiceType.PreventiveMaintenance) ?? false;
  const withoutPlan = serviceTypes?.includes(ServiceType.Repair) ?? false;
  return withPlan === withoutPlan ? undefined : withPlan;
}

// For each kind of list, the service has different names for the same filters. A list and its count need the same ones.

export const getWorkOrderFilters = (filters: DailyMenuFilters) => ({
  clientId: filters.clientId,
  facilityIds: getIds(filters.facilities),
  overtimeApproved: filters.overtimeApproved,
  serviceCategory: filters.categories,
  isMaintenancePlan: getServiceTypeFilterValueAsBoolean(filters.serviceTypes),
});

export const getActivityFilters = (filters: DailyMenuFilters) => ({
  clientId: filters.clientId,
  facilityIds: getIds(filters.facilities),
  isOvertimeApproved: filters.overtimeApproved,
  serviceCategories: filters.categories,
  serviceTypes: filters.serviceTypes,
});

export const getEscalationFilters = (filters: DailyMenuFilters) => ({
  clientId: filters.clientId,
  facilityGroupIds: getIds(filters.facilities),
  isOvertimeApproved: filters.overtimeApproved,
  serviceCategories: filters.categories,
  serviceTypes: filters.serviceTypes,
});

export const getAppointmentFilters = (filters: DailyMenuFilters) => ({
  clientId: filters.clientId,
  facilityGroupIds: getIds(filters.facilities),
  overtimeApproved: filters.overtimeApproved,
  serviceCategories: filters.categories,
  serviceTypes: filters.serviceTypes,
});
