import { ApolloLink, type Observable, type OperationVariables } from '@apollo/client';
import { createOperation } from '@apollo/client/link/utils';
import { concatMap, of } from 'rxjs';
import { countEntries, hasMore, type PagedConnection } from './connections';
import { isNoAnswer } from './unanswered';

type ShownList = {
  /** The query's field that holds the connection. */
  key: string;
  length: number;
  /** Returns the variables for the page after the list. */
  getNextPage(list: PagedConnection, size: number): OperationVariables;
};

/** The paged lists that screens show. The key is the `ObservableQuery` for the first page. */
export const shownLists = new WeakMap<object, ShownList>();

function findShownList({ client, operationName, variables }: ApolloLink.Operation): ShownList | undefined {
  for (const query of client.getObservableQueries('active')) {
    const isSame =
      query.queryName === operationName && JSON.stringify(query.variables) === JSON.stringify(variables);
    if (isSame && shownLists.has(query)) return shownLists.get(query);
  }
}

/** The service refuses larger pages. */
const largestPage = 100;

/**
 * Keeps a list from getting shorter during a refetch. If its screen shows several pages, this link loads them all
 * before it returns the response. So the list is complete after `await refetch()`.
 *
 * - If a page gets no response, the whole refetch fails. The list stays as it was, and the app retries the refetch.
 * - If the service responds without the page, the list ends before this page.
 */
export const listCompleter = new ApolloLink((operation, forward) => {
  const readOn = (answer: ApolloLink.Result, shown: ShownList): Observable<ApolloLink.Result> => {
    const list: PagedConnection | undefined = answer.data?.[shown.key];
    const missing = list ? shown.length - countEntries(list) : 0;
    if (!list || missing <= 0 || !hasMore(list)) return of(answer);
    const variables = shown.getNextPage(list, Math.min(missing, largestPage));
    const request = { query: operation.query, variables, context: { isNextPage: true } };
    return forward(createOperation(request, operation)).pipe(
      concatMap((next) => {
        if (isNoAnswer(next)) return of(next);
        const page: PagedConnection | undefined = next.data?.[shown.key];
        if (!page) return of(answer);
        const longer = { ...page, edges: [...list.edges, ...page.edges] };
        const whole = { ...answer, data: { ...answer.data, [shown.key]: longer } };
        // If the end of the list hasn't moved, the next request would return the same page.
        const goesOn = page.pageInfo
          ? page.pageInfo.endCursor !== list.pageInfo?.endCursor
          : page.edges.length > 0;
        return goesOn ? readOn(whole, shown) : of(whole);
      }),
    );
  };

  return forward(operation).pipe(
    concatMap((answer) => {
      const shown = findShownList(operation);
      return shown ? readOn(answer, shown) : of(answer);
    }),
  );
});
