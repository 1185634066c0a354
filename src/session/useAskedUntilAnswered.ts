import { useEffect } from 'react';
import { askUntilAnswered, type Query } from '#/graphql/unanswered';
import { useSession } from './SessionProvider';

/**
 * Retries a query until it gets a response, while somebody is signed in. Use it for queries that belong to no screen.
 */
export function useAskedUntilAnswered({ observable, refetch }: Query): void {
  const { session } = useSession();
  useEffect(() => {
    if (session) return askUntilAnswered(() => [{ observable, refetch }]);
  }, [session, observable]);
}
