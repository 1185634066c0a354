import { useEffect } from 'react';
import { askUntilAnswered, type Query } from '#/graphql/unanswered';
import { useSession } from './SessionProvider';

/** For a query that belongs to no screen: while somebody is signed in, it is asked again until there is an answer. */
export function useAskedUntilAnswered({ observable, refetch }: Query): void {
  const { session } = useSession();
  useEffect(() => {
    if (session) return askUntilAnswered(() => [{ observable, refetch }]);
  }, [session, observable]);
}
