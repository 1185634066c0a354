import { ServiceCategory } from '#/graphql/schema.generated';

/** The trades whose failures can close a kitchen, in the order of the filters. */
export const criticalCategories: readonly ServiceCategory[] = [
  ServiceCategory.Electrical,
  ServiceCategory.HeatingCoolingHvac,
  ServiceCategory.Refrigeration,
  ServiceCategory.FoodEquipment,
  ServiceCategory.Plumbing,
];
