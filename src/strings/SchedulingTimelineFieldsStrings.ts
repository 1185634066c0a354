export const SchedulingTimelineFieldsStrings = {
  timelineLabel: 'Scheduling Timeline *',
  timelineOptionsTitle: 'Scheduling Timeline',
  timelineHelperTextForReview: 'Date / time may change when your manager submits the work order.',
  timelineOptionsDescriptionForReview: 'Date / time may change when your manager submits the work order.',
  notesLabel: 'Scheduling Notes',
  notesHelperText: 'Provide any additional scheduling preferences to help the vendor find a time that works.',
} as const;
