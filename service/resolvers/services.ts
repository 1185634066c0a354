import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import type { Resolvers, ServiceCategory } from '../schema.generated';

const { Miscellaneous, ...names } = ServiceCategoryStrings;
const categories = Object.keys(names) as ServiceCategory[];

const newCategories: ServiceCategory[] = ['WATER_FILTRATION'];

const equipmentCategories: ServiceCategory[] = [
  'BEVERAGE_EQUIPMENT',
  'FOOD_EQUIPMENT',
  'GENERATORS',
  'HEATING_COOLING_HVAC',
  'HOODS',
  'HOT_WATER_TANK',
  'ICE_MACHINE',
  'REFRIGERATION',
  'WARE_WASHING_EQUIPMENT',
];

export const serviceResolvers: Resolvers = {
  Query: {
    serviceCategories: (_, { submittable, equipmentRelated }) =>
      categories
        // Only the service itself can leave the category open.
        .filter((key) => !submittable || key !== 'AWAITING_CATEGORIZATION')
        .filter((key) => !equipmentRelated || equipmentCategories.includes(key))
        .map((key) => ({ key, isNew: newCategories.includes(key) })),
  },
};
