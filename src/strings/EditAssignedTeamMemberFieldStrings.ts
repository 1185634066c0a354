export const EditAssignedTeamMemberFieldStrings = {
  title: 'Change Staff Member',
  saveButtonLabel: 'Save',
  successMessage: 'Work order successfully updated',
} as const;
