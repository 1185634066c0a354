import { ServiceCategory } from '#/graphql/schema.generated';

/** The trades whose failure can close a kitchen, in the order in which filters offer them. */
export const criticalCategories: readonly ServiceCategory[] = [
  ServiceCategory.Electrical,
  ServiceCategory.HeatingCoolingHvac,
  ServiceCategory.Refrigeration,
  ServiceCategory.FoodEquipment,
  ServiceCategory.Plumbing,
];
