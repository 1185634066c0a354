export const SupportRequestedChipStrings = { label: 'Support Requested' } as const;
