export const FacilityIndexScreenStrings = {
  title: 'Facilities',
} as const;
