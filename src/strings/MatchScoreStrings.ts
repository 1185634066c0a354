export const MatchScoreStrings = {
  completedWorkOrderCountLabel: 'Job Completed',
  completedWorkOrderCountLabel_plural: 'Jobs Completed',
} as const;
