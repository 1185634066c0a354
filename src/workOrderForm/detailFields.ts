/** The fields of a work order that a form needs to edit its issue. */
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
