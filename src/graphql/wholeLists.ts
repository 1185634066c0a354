import { ApolloLink, type Observable, type OperationVariables } from '@apollo/client';
import { createOperation } from '@apollo/client/link/utils';
import { catchError, concatMap, map, of } from 'rxjs';
import { countEntries, hasMore, type PagedConnection } from './connections';

type ShownList = {
  /** The query's field that holds the connection. */
  key: string;
  length: number;
  /** The variables of the page that follows a list. */
  getNextPage(list: PagedConnection, size: number): OperationVariables;
};

/** What screens show of the lists that they read page by page, by the query for the first page. */
export const shownLists = new WeakMap<object, ShownList>();

function findShownList({ client, operationName, variables }: ApolloLink.Operation): ShownList | undefined {
  for (const query of client.getObservableQueries('active')) {
    const isSame =
      query.queryName === operationName && JSON.stringify(query.variables) === JSON.stringify(variables);
    if (isSame && shownLists.has(query)) return shownLists.get(query);
  }
}

/** Services refuse larger pages. */
const largestPage = 100;

/**
 * A list that is read anew is answered only when as many entries have come as its screen shows, or as many as can be
 * read: it never gets shorter in between, and who waits for the answer has the whole list.
 */
export const listCompleter = new ApolloLink((operation, forward) => {
  const readOn = (list: PagedConnection, shown: ShownList): Observable<PagedConnection> => {
    const missing = shown.length - countEntries(list);
    if (missing <= 0 || !hasMore(list)) return of(list);
    const variables = shown.getNextPage(list, Math.min(missing, largestPage));
    const request = { query: operation.query, variables, context: { isNextPage: true } };
    return forward(createOperation(request, operation)).pipe(
      catchError(() => of(undefined)),
      concatMap((answer) => {
        const page: PagedConnection | undefined = answer?.data?.[shown.key];
        if (!page) return of(list);
        const longer = { ...page, edges: [...list.edges, ...page.edges] };
        // Where pages are counted off, one may bring nothing new, and the next one would be the same.
        const goesOn =
          countEntries(longer) > countEntries(list) ||
          longer.pageInfo?.endCursor !== list.pageInfo?.endCursor;
        return goesOn ? readOn(longer, shown) : of(longer);
      }),
    );
  };

  return forward(operation).pipe(
    concatMap((answer) => {
      const shown = findShownList(operation);
      const list = shown && answer.data?.[shown.key];
      if (!list) return of(answer);
      return readOn(list, shown).pipe(
        map((whole) => ({ ...answer, data: { ...answer.data, [shown.key]: whole } })),
      );
    }),
  );
});
