export const FilterStrings = {
  filters: 'Filters',
} as const;
