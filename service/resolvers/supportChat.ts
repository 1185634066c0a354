import type { Resolvers } from '../context';

export const supportChatResolvers: Resolvers = {
  Mutation: {
    generateKustomerLoginToken: (_, __, { user }) => ({ token: `chat-${user.sourceId}` }),
  },
};
