import type { ApolloLink } from '@apollo/client';
import { createGraphqlClient } from '#/graphql/createGraphqlClient';

/** Creates the app's own client, for tests that provide the responses themselves. */
export const createTestClient = (transport: ApolloLink) =>
  createGraphqlClient({
    session: null,
    getScreenName: () => '',
    getAnalyticsSessionId: () => null,
    onTokenRefused: () => {},
    transport,
  });
