export const FacilityDetailsScreenStrings = {
  equipmentHeaderTitle: 'Equipment',
  equipmentAddButtonLabel: 'Add',
  facilityBarcodeSectionTitle: 'Facility QR Codes',
  facilityBarcodeSectionSubtitle: 'Tap to manage',
  activeAlert: 'Active Alert • ',
  equipmentHasSensor: 'Has Sensor',
} as const;
