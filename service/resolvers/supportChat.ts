import type { Resolvers } from '../schema.generated';

export const supportChatResolvers: Resolvers = {
  Mutation: {
    generateKustomerLoginToken: (_, __, { user }) => ({ token: `chat-${user.sourceId}` }),
  },
};
