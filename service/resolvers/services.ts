import type { QueryServiceCategoriesArgs, ServiceCategory } from '#/graphql/schema.generated';
import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import type { Resolvers } from '../context';

type Category = `${ServiceCategory}`;

const { Miscellaneous, ...names } = ServiceCategoryStrings;
const categories = Object.keys(names) as Category[];

const newCategories: Category[] = ['WATER_FILTRATION'];

const equipmentCategories: Category[] = [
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
    serviceCategories: (_, { submittable, equipmentRelated }: QueryServiceCategoriesArgs) =>
      categories
        // Only the service itself leaves a category open.
        .filter((key) => !submittable || key !== 'AWAITING_CATEGORIZATION')
        .filter((key) => !equipmentRelated || equipmentCategories.includes(key))
        .map((key) => ({ key, isNew: newCategories.includes(key) })),
  },
};
