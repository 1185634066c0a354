import { criticalCategories } from '#/categories/criticalCategories';
import { getNow } from './clock';
import type { Organization } from './data/organizations';
import type { User } from './data/users';
import type { WorkOrder } from './data/workOrders';

type Maybe<T> = T | null | undefined;

/**
 * Whether a value passes a filter with a list of values. If the list is missing or empty, every value passes.
 */
export const isOneOf = (list: Maybe<readonly unknown[]>, value: unknown): boolean =>
  !list?.length || list.includes(value);

/**
 * Whether a value passes a filter with a single value. If the filter is missing or empty, every value passes.
 */
export const isAsWanted = <T extends string | boolean>(wanted: Maybe<T>, value: T): boolean =>
  wanted == null || wanted === '' || wanted === value;

export const isMember = (user: User, organization: Organization): boolean =>
  user.clientMemberships.some(({ client }) => client === organization);

/** Whether an entry is hidden from the lists until a later time. */
export const isSnoozed = ({ visibleAt }: { visibleAt: string | null }): boolean =>
  visibleAt !== null && visibleAt > getNow();

/** The filters that users set in the daily menu. Each list of the schema has its own names for them. */
type MenuFilters = {
  organizationId: Maybe<string>;
  facilityIds: Maybe<readonly unknown[]>;
  isEmergency: Maybe<boolean>;
  categories: Maybe<readonly unknown[]>;
  serviceTypes?: Maybe<readonly unknown[]>;
};

/** Whether the user may see the work order, and the daily menu's filters let it pass. */
export function passesMenuFilters(workOrder: WorkOrder, user: User, filters: MenuFilters): boolean {
  const { facility, serviceCategory, overtimeApprovedBy, maintenancePlan } = workOrder;
  return (
    isMember(user, facility.clientOrganization) &&
    isAsWanted(filters.organizationId, facility.clientOrganization.id) &&
    isOneOf(filters.facilityIds, facility.id) &&
    isAsWanted(filters.isEmergency, overtimeApprovedBy !== null) &&
    isOneOf(filters.categories, serviceCategory) &&
    isOneOf(filters.serviceTypes, maintenancePlan ? 'PREVENTIVE_MAINTENANCE' : 'REPAIR')
  );
}

/** Sort keys that put urgent entries first in the daily menu's lists. */
export const urgencyKeys = {
  overtimeApproved: ({ workOrder }: { workOrder: WorkOrder }) => workOrder.overtimeApprovedBy !== null,
  criticalCategories: ({ workOrder }: { workOrder: WorkOrder }) =>
    isOneOf(criticalCategories, workOrder.serviceCategory),
};
