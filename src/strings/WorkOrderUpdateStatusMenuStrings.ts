export const WorkOrderUpdateStatusMenuStrings = {
  title: "What's the Status?",
  completed: 'The Work Order is ready to be invoiced.',
} as const;
