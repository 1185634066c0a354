import type { ApolloClient, InMemoryCache, ObservableQuery, OperationVariables } from '@apollo/client';
import { useEffect, useState } from 'react';
import { filter, firstValueFrom } from 'rxjs';
import { useValueRef } from '#/hooks/useValueRef';
import { appendPage } from './appendPage';
import { countEntries, getUniqueEdges, hasMore, type PagedConnection } from './connections';
import { shownLists } from './listCompleter';
import { whenRendered } from './whenRendered';

/** The fields of a query's data that hold a connection. */
export type ConnectionKey<Data> = {
  [Key in keyof Data]-?: NonNullable<Data[Key]> extends PagedConnection ? Key : never;
}[keyof Data] &
  string;

/** A record of the connection in that field. */
export type NodeOf<Data, Key extends keyof Data> =
  NonNullable<Data[Key]> extends { edges: readonly (infer Edge)[] }
    ? Extract<NonNullable<Edge> extends { node?: infer Node } ? Node : never, { id: string }>
    : never;

/** Part of what a document's accessor returns. */
type Result<Data, Variables extends OperationVariables> = {
  data?: unknown;
  client: ApolloClient;
  observable: ObservableQuery<Data, Variables>;
};

type Page = {
  /** Where the list ends so far. */
  after: string | null | undefined;
  loadedCount: number;
  /** How many entries are wanted; without it as many as the first page has. */
  size?: number;
};

type Options = {
  /** The variables that set a page apart from the first one. */
  getPageVariables?(page: Page): object;
};

const getUsualVariables = ({ after, size }: Page) => (size ? { after, first: size } : { after });

/** Where a list ends for now: a page continues the list only for as long as this stays the same. */
const getEnd = (variables: object | undefined, list: PagedConnection | null | undefined) =>
  list && JSON.stringify([variables, list.edges.length, list.edges.at(-1)?.node?.id]);

/** Resolves once the query isn't being read. Until then the client shows nothing that joins the query's result. */
async function whenRead<Data, Variables extends OperationVariables>(query: ObservableQuery<Data, Variables>) {
  if (query.hasObservers()) await firstValueFrom(query.pipe(filter(({ loading }) => !loading)));
}

/**
 * Reads a connection page by page. The query itself asks for the first page; the pages that follow join its
 * result, so their records stay up to date like any others.
 */
export function usePagedConnection<
  Data,
  Variables extends OperationVariables,
  Key extends ConnectionKey<Data>,
>(
  { data, client, observable }: Result<Data, Variables>,
  key: Key,
  { getPageVariables = getUsualVariables }: Options = {},
) {
  // The end at which the next page was asked for, until it comes.
  const [asked, setAsked] = useState<{ end: string; hasFailed: boolean } | null>(null);

  const { query, variables } = observable;
  const getConnection = (data: unknown) => (data as Record<Key, PagedConnection | null> | undefined)?.[key];
  const connection = getConnection(data);
  const edges = connection && getUniqueEdges(connection.edges);
  const end = getEnd(variables, connection);
  const hasNextPage = connection ? hasMore(connection) : false;
  const isLoadingMore = asked?.end === end && asked?.hasFailed === false;

  // The list has gone on since, or begun anew.
  if (asked && asked.end !== end) setAsked(null);

  /** The variables of the page that follows a list. */
  const getNextPage = (list: PagedConnection, size?: number) => ({
    ...variables,
    ...getPageVariables({ after: list.pageInfo?.endCursor, loadedCount: countEntries(list), size }),
  });
  useEffect(() => {
    shownLists.set(observable, { key, length: edges?.length ?? 0, getNextPage });
  });

  /** Has the next page join the list, unless that has begun anew meanwhile: then it returns true. */
  const loadPage = async (): Promise<boolean> => {
    const readList = () => getConnection(client.readQuery({ query, variables }));
    // Another query may have left a record with fewer fields. Only the list's own answer can bring them back.
    const list = readList() ?? (await observable.refetch().then(readList));
    if (!list) return false;
    const pageVariables = getNextPage(list);
    const page = await client.query({
      query,
      variables: pageVariables,
      fetchPolicy: 'network-only',
      errorPolicy: 'all',
      context: { isNextPage: true },
    });
    if (!getConnection(page.data)) return false;

    await whenRead(observable);
    if (getEnd(variables, readList()) !== getEnd(variables, list)) return true;
    appendPage(client.cache as InMemoryCache, { query, key, variables, pageVariables });
    return false;
  };

  const loadMore = async () => {
    if (!end || !hasNextPage || isLoadingMore) return;
    setAsked({ end, hasFailed: false });
    const hasBegunAnew = await loadPage().catch(() => false);
    // A list that still ends there by then got nothing.
    await whenRendered();
    setAsked((asked) => (asked?.end === end ? { end, hasFailed: true } : asked));
    if (hasBegunAnew) latestLoadMore.current();
  };
  const latestLoadMore = useValueRef(loadMore);

  return {
    nodes: edges?.map(({ node }) => node) as NodeOf<Data, Key>[] | undefined,
    totalCount: connection?.totalCount,
    hasNextPage,
    isLoadingMore,
    loadMore,
    /** Asks again for a page that failed. A short list can't be scrolled to its end a second time. */
    retry: asked?.end === end && asked?.hasFailed ? loadMore : undefined,
  };
}
