import type { FieldPath } from '#/graphql/failedFields';
import type { Facility_WorkOrderForm_GetWorkOrderQuery as Query } from './requests.generated';

/** What the form of a work order edits, and what it decides by. */
export const editedFields: readonly FieldPath<Query['workOrder']>[] = [
  'clientStatus',
  'requestType',
  'facility.id',
  'facility.clientOrganization.id',
  'serviceCategory',
  'equipment.id',
  'equipment.equipmentCategory',
  'equipment.symptoms',
  'isUnderWarranty',
  'symptom',
  'taxonomyNode',
  'title',
  'description',
  'isSuspectedCallback',
  'callbackOriginalWorkOrder',
  'firstVisitExpectedArrivalTime',
  'images.id',
  'images.url',
  'pointOfContact',
  'facilityAccessInfo',
  'requestedVendor.id',
  'expectedServiceTimeline',
  'firstVisitSchedulingNotes',
  'canEditMatchingDetails',
  'canSubmit',
  'vendorDispatch',
  'teamMemberAssignments',
  'internalRequest',
];
