import { sort, toConnection } from '../connections';
import type { FeedEntry } from '../data/feedEntries';
import type { Resolvers } from '../schema.generated';
import { findWorkOrder } from './workOrders';

const sortKeys = { createdAt: ({ createdAt }: FeedEntry) => createdAt };

export const activityFeedResolvers: Resolvers = {
  Query: {
    activityFeed(_, { workOrderId, orderBy, ...page }, context) {
      const workOrder = findWorkOrder(workOrderId, context);
      if (!workOrder) return null;
      const entries = context.records.feedEntries.filter((entry) => entry.workOrder === workOrder);
      return toConnection(sort(entries, orderBy, sortKeys), page);
    },
  },
  ActivityFeedEntryNode: {
    parameters: ({ parameters }) => JSON.stringify(parameters),
  },
};
