import { useEffect } from 'react';
import { type Query, retryQueries } from '#/graphql/unanswered';
import { useSession } from './SessionProvider';

/**
 * Retries a query until it gets a response, while somebody is signed in. Use it for queries that belong to no screen.
 */
export function useRetriedQuery({ observable, refetch }: Query): void {
  const { session } = useSession();
  useEffect(() => {
    if (session) return retryQueries(() => [{ observable, refetch }]);
  }, [session, observable]);
}
