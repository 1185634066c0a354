import { globalId } from '../globalId';
import type { ServiceCategory } from '../schema.generated';
import type { createOrganizations, Organization } from './organizations';

export type Budget = {
  id: string;
  name: string;
  isActive: boolean;
  organization: Organization;
  startDate: string;
  endDate: string;
  totalAmount: string | null;
  spentAmount: string | null;
  configuration: {
    id: string;
    isCapex: boolean;
    isOpex: boolean;
    isMaintenancePlan: boolean;
    isOnDemand: boolean;
    serviceCategories: ServiceCategory[];
  } | null;
};

type Purpose = 'isCapex' | 'isOpex' | 'isMaintenancePlan' | 'isOnDemand';

type Sample = [
  name: string,
  totalAmount: string | null,
  spentAmount: string | null,
  purposes?: Purpose[],
  serviceCategories?: ServiceCategory[],
];

const year = new Date().getFullYear();
const [thisYear, lastYear] = [year, year - 1];

export function createBudgets({ kitchens, bakeries }: ReturnType<typeof createOrganizations>): Budget[] {
  const samples: [Organization, year: number, ...Sample][] = [
    [kitchens, thisYear, 'Repairs', '48000.00', '31250.40', ['isOpex', 'isOnDemand']],
    [kitchens, thisYear, 'New Machines', '60000.00', '64120.00', ['isCapex'], ['FOOD_EQUIPMENT']],
    [
      kitchens,
      thisYear,
      'Comfort and Water',
      '18000.00',
      '6300.00',
      ['isOpex', 'isMaintenancePlan'],
      ['PLUMBING', 'HEATING_COOLING_HVAC', 'REFRIGERATION'],
    ],
    [kitchens, thisYear, 'Everything Else', null, '820.00', ['isCapex', 'isOpex', 'isOnDemand']],
    [kitchens, thisYear, 'Credits', '2500.00', '-140.00'],
    [kitchens, lastYear, 'Repairs Last Year', '45000.00', '44210.90', ['isOpex']],
    [bakeries, thisYear, 'Ovens', '25000.00', '9800.00', ['isCapex', 'isOnDemand']],
  ];
  return samples.map(
    ([organization, year, name, totalAmount, spentAmount, purposes, serviceCategories = []], index) => ({
      id: globalId('Budget', index + 1),
      name,
      isActive: year === thisYear,
      organization,
      startDate: `${year}-01-01`,
      endDate: `${year}-12-31`,
      totalAmount,
      spentAmount,
      configuration: purposes
        ? {
            id: globalId('BudgetConfiguration', index + 1),
            isCapex: purposes.includes('isCapex'),
            isOpex: purposes.includes('isOpex'),
            isMaintenancePlan: purposes.includes('isMaintenancePlan'),
            isOnDemand: purposes.includes('isOnDemand'),
            serviceCategories,
          }
        : null,
    }),
  );
}
