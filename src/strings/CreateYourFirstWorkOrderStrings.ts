export const CreateYourFirstWorkOrderStrings = {
  createYourFirstWorkOrder: 'Create your first work order!',
  requestARepair:
    'Request a repair by creating a work order. Once you submit a work order, it will appear here.',
} as const;
