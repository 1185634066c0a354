export const FacilityInfoScreenStrings = {
  title: 'Facility Information',
  subtitle: 'Confirm the point of contact and facility access information.',
  pointOfContactFullNameLabel: 'Full Name',
  pointOfContactPhoneNumberLabel: 'Phone',
  facilityAccessInfoLabel: 'Facility Access Information',
  nextButtonLabel: 'Next',
} as const;
