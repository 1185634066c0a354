import type { FieldPath } from '#/graphql/failedFields';
import type { Facility_EditWorkOrderScreen_WorkOrderFragment as WorkOrder } from './EditWorkOrderScreen.generated';

/** What a form edits that tells what a work order is about, and what it decides by. */
export const detailFields: readonly FieldPath<WorkOrder>[] = [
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
  'images.id',
  'images.url',
  'callbackOriginalWorkOrder',
  'canEditMatchingDetails',
];
