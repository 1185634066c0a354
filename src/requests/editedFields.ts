import type { FieldPath } from '#/graphql/failedFields';
import { detailFields } from '#/workOrderForm/detailFields';
import type { Facility_WorkOrderForm_GetWorkOrderQuery as Query } from './requests.generated';

/** The fields of a work order that its form edits, or needs to decide what the user can do. */
export const editedFields: readonly FieldPath<Query['workOrder']>[] = [
  ...detailFields,
  'clientStatus',
  'requestType',
  'isSuspectedCallback',
  'firstVisitExpectedArrivalTime',
  'pointOfContact.user.id',
  'pointOfContact.fullName',
  'pointOfContact.phoneNumber',
  'facilityAccessInfo',
  'requestedVendor.id',
  'expectedServiceTimeline',
  'firstVisitSchedulingNotes',
  'canSubmit',
  'vendorDispatch',
  'teamMemberAssignments',
  'internalRequest',
];
