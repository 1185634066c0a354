/** The key says whether overtime was approved for the work order. */
export const UrgencyFilter = {
  true: 'Emergency Work Orders',
  false: 'Non-Urgent Work Orders',
} as const;
