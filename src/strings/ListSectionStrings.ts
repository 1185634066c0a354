export const ListSectionStrings = {
  viewAllLabel: 'View All',
} as const;
