export const RecentNotesString = {
  title: 'Recent Notes',
  emptyText: 'No notes posted yet.',
} as const;
