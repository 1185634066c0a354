/** The service receives the reasons as these texts. */
export const RejectSpendReasons = {
  notEnoughInfo: 'Not enough information to proceed',
  tooExpensive: 'Too expensive',
  noBudget: 'No budget for this right now',
  notWorth: 'Not worth fixing',
  other: 'Other',
} as const;
