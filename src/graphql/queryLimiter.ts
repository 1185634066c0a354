import { ApolloLink, Observable } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { catchError, defer, EMPTY, mergeMap, ReplaySubject, Subject, takeUntil, tap } from 'rxjs';

/**
 * Where only so many requests go out at a time, a change would wait until the screen is read. So no more queries
 * than `limit` are under way; the places that are left are for changes.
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
