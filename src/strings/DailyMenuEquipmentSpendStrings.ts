export const DailyMenuEquipmentSpendStrings = {
  title: 'Equipment Spend',
  emptyState: 'No equipment added to Tavo yet.',
  linkLabel: 'View Equipment',
  action: 'Add Cost of Asset',
  totalRepairLabel: 'Total Repair Spend',
  infoBanner: 'Add the ‘Cost of Asset’ to view spend visualization.',
  costOfAsset: 'Cost of Asset',
  addCostDrawer: {
    title: 'Add Cost of Asset',
    label: 'Cost of Asset',
    buttonLabel: 'Save Cost of Asset',
    successMessage: 'Cost of asset added',
  },
} as const;
