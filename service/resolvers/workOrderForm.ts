import { GraphQLError } from 'graphql';
import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { textOrValue } from '#/strings/StringTable';
import { getNow, toTime } from '../clock';
import type { Context } from '../context';
import { addFeedEntry } from '../data/feedEntries';
import { findSymptom, getDiscoveryPath, taxonomyNodes } from '../data/issueTrees';
import type { Facility } from '../data/organizations';
import { createTimeline, timelineKeys } from '../data/timelines';
import { getName } from '../data/users';
import type { WorkOrder } from '../data/workOrders';
import { createId } from '../globalId';
import type {
  EditWorkOrderInput,
  ExpectedServiceTimeline,
  Resolvers,
  ServiceCategory,
} from '../schema.generated';
import { getFileKey } from '../storage';
import { findEquipment } from './equipment';
import { findFacility } from './organizations';
import { findVendor } from './vendorMatches';
import { findChangeable } from './workOrderChanges';

/**
 * The app offers this timeline. But when the user sends a work order with it, the service says that it is no longer
 * available.
 */
const bookedOut: ExpectedServiceTimeline = 'BY_NEXT_BUSINESS_DAY';

/** By facility, the service categories that the landlord takes care of. */
const disabledCategories: Record<string, ServiceCategory[]> = { HBR: ['LANDSCAPING', 'SNOW_REMOVAL'] };

const hour = 60 * 60 * 1000;

/** Returns the start of the current hour, so that all requests within an hour get the same response. */
const getCurrentHour = (): string => toTime(Math.floor(Date.now() / hour) * hour);

/** Puts the category before the title. If the title is empty, it becomes the symptom's description. */
export function composeTitle(title: string, { serviceCategory, symptom }: WorkOrder): string {
  const prefix = serviceCategory ? `${textOrValue(ServiceCategoryStrings, serviceCategory)}: ` : '';
  const problem = title || (symptom?.description ?? '');
  return problem.startsWith(prefix) ? problem : prefix + problem;
}

/** Input fields that the record stores unchanged. */
const plainFields = [
  'serviceCategory',
  'requestType',
  'description',
  'isUnderWarranty',
  'isSuspectedCallback',
  'facilityAccessInfo',
  'firstVisitSchedulingNotes',
] as const;

type References = Omit<EditWorkOrderInput, 'workOrderId'>;

/**
 * Replaces ids, keys and addresses in the input with the values that a record holds. Refuses unknown vendors,
 * and equipment of another facility.
 */
export function getValues(input: References, facility: Facility, context: Context): Partial<WorkOrder> {
  const { records } = context;
  const values: Partial<WorkOrder> = {};
  if (input.equipmentId !== undefined) {
    values.equipment = (input.equipmentId && findEquipment(input.equipmentId, context)) || null;
    if (input.equipmentId && values.equipment?.facility !== facility) {
      throw new GraphQLError("This equipment isn't at this facility.");
    }
  }
  if (input.symptomId !== undefined) {
    const found = findSymptom(({ id }) => id === input.symptomId);
    values.symptom = found?.symptom ?? null;
    values.symptomDiscoveryPath = found ? getDiscoveryPath(found) : [];
  }
  if (input.taxonomyNodeId !== undefined) {
    values.taxonomyNode = taxonomyNodes.find(({ id }) => id === input.taxonomyNodeId) ?? null;
  }
  if (input.images !== undefined) {
    values.images = input.images?.flatMap(({ url }) => getFileKey(url) ?? []) ?? [];
  }
  if (input.pointOfContact !== undefined) {
    const { userId, fullName = null, phoneNumber = null } = input.pointOfContact ?? {};
    const contact = records.users.find(({ id }) => id === userId) ?? null;
    values.pointOfContact = input.pointOfContact && {
      id: createId('PointOfContact'),
      user: contact,
      fullName,
      phoneNumber,
    };
  }
  if (input.selectedVendorId !== undefined) {
    const { selectedVendorId } = input;
    values.requestedVendor = (selectedVendorId && findVendor(selectedVendorId, context)) || null;
    if (selectedVendorId && !values.requestedVendor) throw new GraphQLError("This vendor doesn't exist.");
  }
  if (input.assignedTeamMemberId !== undefined) {
    values.requestedTeamMember = records.users.find(({ id }) => id === input.assignedTeamMemberId) ?? null;
  }
  if (input.expectedServiceTimeline !== undefined) {
    values.expectedServiceTimeline =
      input.expectedServiceTimeline && createTimeline(input.expectedServiceTimeline, getCurrentHour());
  }
  return values;
}

export const workOrderFormResolvers: Resolvers = {
  Query: {
    facility: (_, { id }, context) => findFacility(id, context) ?? null,
    taxonomyNodes: (_, { serviceCategory }) =>
      taxonomyNodes.filter((node) => node.serviceCategory === serviceCategory),
    expectedServiceTimelines: (_, { facilityId }, context) =>
      findFacility(facilityId, context)
        ? timelineKeys.map((key) => createTimeline(key, getCurrentHour()))
        : null,
    isExpectedServiceTimelineValid: (_, { expectedServiceTimeline, firstVisitExpectedArrivalTime }) =>
      expectedServiceTimeline !== bookedOut && firstVisitExpectedArrivalTime > getNow(),
  },
  FacilityNode: { disabledCategories: ({ code }) => disabledCategories[code] ?? [] },
  Mutation: {
    editWorkOrder(_, { input }, context) {
      const workOrder = findChangeable(input.workOrderId, 'EDIT_JOB', context);
      const { title } = input;
      const formerSymptom = workOrder.symptom;
      const given = plainFields.filter((field) => input[field] !== undefined);
      const plainValues = Object.fromEntries(given.map((field) => [field, input[field]]));
      Object.assign(workOrder, plainValues, getValues(input, workOrder.facility, context));
      // If the title is empty and the symptom is the same, the work order keeps its title.
      const hasNewTitle = title || workOrder.symptom?.id !== formerSymptom?.id;
      if (title !== undefined && hasNewTitle) workOrder.title = composeTitle(title ?? '', workOrder);
      addFeedEntry(context.records, workOrder, 'WORK_ORDER_ATTRIBUTES_CHANGED', {
        user: context.user,
        defaultMessage: `${getName(context.user)} edited the work order.`,
      });
      return { workOrder };
    },
  },
};
