import type { Resolvers } from '../schema.generated';

export const quoteResolvers: Resolvers = {
  Query: {
    quoteSets: () => ({ totalCount: 0, edges: [] }),
  },
  WorkOrderNode: {
    quotes: () => [],
  },
};
