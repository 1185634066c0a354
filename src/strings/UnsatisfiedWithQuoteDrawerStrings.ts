export const UnsatisfiedWithQuoteDrawerStrings = {
  title: 'Not Satisfied with Quote(s)',
  changeScopeLabel: 'Ask vendor to change the scope & get a new quote',
  escalateLabel: 'Escalate to Tavo for support',
  escalatedOnLabel: 'Escalated on {0}',
  rejectAllLabel: 'Reject all quotes',
  escalationChipLabel: 'Escalated',
} as const;
