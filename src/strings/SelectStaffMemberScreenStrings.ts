export const SelectStaffMemberScreenStrings = {
  title: 'Select Staff Members',
  nextButtonLabel: 'Next',
  scheduleWorkOrder: 'Schedule Work Order?',
  scheduleNow: 'Schedule Now',
  staffSchedule: 'Let Staff Schedule',
} as const;
