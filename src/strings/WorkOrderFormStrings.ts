export const WorkOrderFormStrings = {
  nextLabel: 'Next',
  submitLabel: 'Submit',
  assignToStaffLabel: 'Assign to Staff Member',
  saveWorkOrderLabel: 'Save',
  submitForTriageLabel: 'Submit for Triage',
} as const;
