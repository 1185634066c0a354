import { ApolloLink, type Observable, type OperationVariables } from '@apollo/client';
import { createOperation } from '@apollo/client/link/utils';
import { concatMap, of } from 'rxjs';
import { countEntries, hasMore, type PagedConnection } from './connections';
import { isNoAnswer } from './unanswered';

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
 * read: it never gets shorter in between, and who waits for the answer has the whole list. Where a page gets no answer,
 * the list got none either: it stays as it was, and is asked for again.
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
        // Where pages are counted off, one may bring nothing new, and the next one would be the same.
        const goesOn =
          countEntries(longer) > countEntries(list) ||
          longer.pageInfo?.endCursor !== list.pageInfo?.endCursor;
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
