export const ReassignStaffScreenStrings = {
  title: 'Reassign Staff Members',
  nextButtonLabel: 'Reassign Staff Member(s)',
  success: 'Staff assigned and notified',
} as const;
