import { ExpenseType } from '#/graphql/schema.generated';

export const DailyMenuActiveBudgetsStrings = {
  title: 'Active Budgets',
  emptyState:
    'Keep track of spend across multiple facilities with budgets. A budget can only be created on the Tavo web app.',
  expenseType: {
    [ExpenseType.Opex]: 'OpEx',
    [ExpenseType.Capex]: 'CapEx',
  },
  serviceType: {
    onDemand: 'Repairs',
    maintenancePlan: 'Maintenance Plan',
  },
  serviceCategories: '{0} Categories',
  spentTitle: 'Spend',
  totalBudget: 'Total Budget',
} as const;
