import { type ServiceCategory, ServiceType } from '#/graphql/schema.generated';

/** What the daily menu is narrowed to, as far as the user chose anything. */
export type DailyMenuFilters = {
  clientId: string;
  facilities: readonly { id: string }[];
  /** True for emergencies only, false for everything else. */
  overtimeApproved?: boolean;
  categories?: ServiceCategory[];
  serviceTypes?: ServiceType[];
};

const getIds = (records: readonly { id: string }[]) => records.map(({ id }) => id);

/** Work orders are either part of a maintenance plan or not; with both types, or none, that is no matter. */
export function getServiceTypeFilterValueAsBoolean(
  serviceTypes: readonly ServiceType[] | undefined,
): boolean | undefined {
  const withPlan = serviceTypes?.includes(ServiceType.PreventiveMaintenance) ?? false;
  const withoutPlan = serviceTypes?.includes(ServiceType.Repair) ?? false;
  return withPlan === withoutPlan ? undefined : withPlan;
}

// The service names the same filters differently in each kind of list. A list and its count ask alike.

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
