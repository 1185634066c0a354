export const EquipmentSpendStrings = {
  title: 'Repair or Replace',
  totalLabel: 'Total Repair Spend',
  costLabel: 'Cost of Asset',
  repairExceedLabel: 'If the repair cost is likely to exceed ',
  consider: 'consider replacing the asset.',
} as const;
