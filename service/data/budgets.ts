import { globalId } from '../globalId';
import type { createOrganizations, Organization } from './organizations';

export type Budget = { id: string; isActive: boolean; organization: Organization };

export function createBudgets({ kitchens, bakeries }: ReturnType<typeof createOrganizations>): Budget[] {
  const samples: [Organization, isActive: boolean][] = [
    [kitchens, true],
    [kitchens, true],
    [kitchens, false],
    [bakeries, true],
  ];
  return samples.map(([organization, isActive], index) => {
    return { id: globalId('Budget', index + 1), isActive, organization };
  });
}
