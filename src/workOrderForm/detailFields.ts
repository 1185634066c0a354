/** What a form that tells what a work order is about edits, and what it decides by. */
export const detailFields = [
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
] as const;
