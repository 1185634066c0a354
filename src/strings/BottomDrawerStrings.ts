export const BottomDrawerStrings = {
  searchBarPlaceholder: 'Search',
  confirmButtonLabel: 'Confirm',
} as const;
