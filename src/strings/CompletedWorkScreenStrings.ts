export const CompletedWorkScreenStrings = {
  title: 'Completed Work',
  notes: 'Notes',
  completedBy: 'Completed By',
  completionDate: 'Completion Date',
  workDuration: 'Work Duration',
  hours: '{0} hours',
  amountSpent: 'Amount Spent',
  additionalNotes: 'Additional Notes',
  photos: 'Photos',
} as const;
