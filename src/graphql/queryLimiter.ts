import { ApolloLink, Observable } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { catchError, defer, EMPTY, mergeMap, ReplaySubject, Subject, takeUntil, tap } from 'rxjs';

/**
 * Sends at most `limit` queries at a time. If a phone limits the number of simultaneous requests, a change would
 * otherwise have to wait until all queries of the screen have loaded.
 */
export function createQueryLimiter(limit: number): ApolloLink {
  const queries = new Subject<Observable<unknown>>();
  queries.pipe(mergeMap((query) => query, limit)).subscribe();

  return new ApolloLink((operation, forward) => {
    const isQuery = operation.operationType === OperationTypeNode.QUERY;
    if (!isQuery || operation.getContext().isPartOfChange) return forward(operation);

    return new Observable((observer) => {
      const end = new ReplaySubject<void>(1);
      const query = defer(() => forward(operation)).pipe(
        tap(observer),
        takeUntil(end),
        catchError(() => EMPTY),
      );
      queries.next(query);
      return () => end.next();
    });
  });
}
