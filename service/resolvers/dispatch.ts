import type { Resolvers } from '../schema.generated';

export const dispatchResolvers: Resolvers = {
  WorkOrderNode: {
    isCyov: () => false,
    cyovDispatchCount: () => 0,
  },
};
