import { criticalCategories } from '#/categories/criticalCategories';
import { getNow } from './clock';
import type { Organization } from './data/organizations';
import type { User } from './data/users';
import type { WorkOrder } from './data/workOrders';

type Maybe<T> = T | null | undefined;

/** Whether a value passes a filter that takes a list: one that is left out or empty lets all pass. */
export const isOneOf = (list: Maybe<readonly unknown[]>, value: unknown): boolean =>
  !list?.length || list.includes(value);

/** Whether a value passes a filter that takes one value: one that is left out lets all pass. */
export const isAsWanted = <T extends string | boolean>(wanted: Maybe<T>, value: T): boolean =>
  wanted == null || wanted === '' || wanted === value;

export const isMember = (user: User, organization: Organization): boolean =>
  user.clientMemberships.some(({ client }) => client === organization);

/** Hidden from the lists until a time that is still to come. */
export const isSnoozed = ({ visibleAt }: { visibleAt: string | null }): boolean =>
  visibleAt !== null && visibleAt > getNow();

/** The filters that people set in the daily menu; each list of the schema has its own names for them. */
type MenuFilters = {
  organizationId: Maybe<string>;
  facilityIds: Maybe<readonly unknown[]>;
  isEmergency: Maybe<boolean>;
  categories: Maybe<readonly unknown[]>;
  serviceTypes?: Maybe<readonly unknown[]>;
};

/** Whether a record belongs to a work order that the user may see and the daily menu's filters let pass. */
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

/** The sort keys by which the daily menu's lists put the urgent entries first. */
export const urgencyKeys = {
  overtimeApproved: ({ workOrder }: { workOrder: WorkOrder }) => workOrder.overtimeApprovedBy !== null,
  criticalCategories: ({ workOrder }: { workOrder: WorkOrder }) =>
    isOneOf(criticalCategories, workOrder.serviceCategory),
};
