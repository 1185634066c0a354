export const ImpersonationStrings = {
  searchTitle: 'Search for User',
  searchDescription: 'Select a client to search for the user you want to impersonate.',
  clientLabel: 'Client *',
  clientSearchPlaceholder: 'Search by name or FORG code',
  facilityLabel: 'Facility (Optional)',
  searchButtonLabel: 'Search',
  selectUserTitle: 'Select User',
  userSearchPlaceholder: 'Search by name',
  ownerLabel: ' (Owner)',
  noRolesLabel: 'No roles',
  impersonateButton: 'Impersonate',
} as const;
