import type { ApolloLink } from '@apollo/client';
import { createGraphqlClient } from '#/graphql/createGraphqlClient';

/** The app's own client for a test that answers by itself. */
export const createTestClient = (transport: ApolloLink) =>
  createGraphqlClient({
    session: null,
    getScreenName: () => '',
    getAnalyticsSessionId: () => null,
    onTokenRefused: () => {},
    transport,
  });
