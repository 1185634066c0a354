export const TasksScreenStrings = {
  title: 'Tasks',
  action: 'Take Action',
  incompleteLabel: 'Notes on Incomplete Tasks',
  onlyAssigned: 'Only assigned staff can check off tasks',
} as const;
