export const ChooseNewSchedulingTimelineScreenStrings = {
  title: 'Choose a new scheduling timeline and submit',
  description:
    'The original timeline is no longer available. Choose a different time and submit the work order.',
  originalSchedulingTimelineLabel: 'Original scheduling timeline',
  newTimelineLabel: 'New Scheduling Timeline *',
  submit: 'Submit Work Order',
} as const;
