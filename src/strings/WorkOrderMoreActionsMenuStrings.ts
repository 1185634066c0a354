export const WorkOrderMoreActionsMenuStrings = {
  title: 'Work Order Actions',
} as const;
