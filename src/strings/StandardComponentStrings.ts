export const StandardComponentStrings = {
  listEmptyContent: 'No Results Found',
  add: 'Add',
} as const;
