import type { ApolloClient, InMemoryCache, ObservableQuery, OperationVariables } from '@apollo/client';
import { useEffect, useState } from 'react';
import { filter, firstValueFrom } from 'rxjs';
import { useValueRef } from '#/hooks/useValueRef';
import { appendPage } from './appendPage';
import { countEntries, getUniqueEdges, hasMore, type PagedConnection } from './connections';
import { shownLists } from './listCompleter';
import { useIsKnown } from './useIsKnown';
import { whenRendered } from './whenRendered';

/** The fields of a query's data that hold a connection. */
export type ConnectionKey<Data> = {
  [Key in keyof Data]-?: NonNullable<Data[Key]> extends PagedConnection ? Key : never;
}[keyof Data] &
  string;

/** The type of the records in this connection. */
export type NodeOf<Data, Key extends keyof Data> =
  NonNullable<Data[Key]> extends { edges: readonly (infer Edge)[] }
    ? Extract<NonNullable<Edge> extends { node?: infer Node } ? Node : never, { id: string }>
    : never;

/** The parts of a `use…Query` result that this hook needs. */
type Result<Data, Variables extends OperationVariables> = {
  data?: unknown;
  error?: unknown;
  loading: boolean;
  variables: Variables;
  client: ApolloClient;
  observable: ObservableQuery<Data, Variables>;
};

type Page = {
  /** The cursor at the end of the loaded list. */
  after: string | null | undefined;
  /** The number of loaded entries, including those that the service couldn't read. */
  offset: number;
  /** The number of entries that the list shows. */
  loadedCount: number;
  /** The number of entries to load. By default, the first page's variables decide. */
  size?: number;
};

type Options = {
  /** Returns the variables that differ from those of the first page. */
  getPageVariables?(page: Page): object;
};

const getUsualVariables = ({ after, size }: Page) => (size ? { after, first: size } : { after });

/** Identifies the end of a list. A page is appended only if this hasn't changed since the page was requested. */
const getEnd = (variables: object | undefined, list: PagedConnection | null | undefined) =>
  list && JSON.stringify([variables, list.edges.length, list.edges.at(-1)?.node?.id]);

/** Resolves when the query isn't loading. Until then, Apollo doesn't render pages that are appended to its result. */
async function whenRead<Data, Variables extends OperationVariables>(query: ObservableQuery<Data, Variables>) {
  if (query.hasObservers()) await firstValueFrom(query.pipe(filter(({ loading }) => !loading)));
}

/**
 * Loads a list page by page. The query requests only the first page. Further pages are appended to its result in the
 * cache, so that their records stay up to date like all others.
 */
export function usePagedConnection<
  Data,
  Variables extends OperationVariables,
  Key extends ConnectionKey<Data>,
>(result: Result<Data, Variables>, key: Key, { getPageVariables = getUsualVariables }: Options = {}) {
  // The request for the next page, until the end of the list changes.
  const [asked, setAsked] = useState<{ end: string; hasFailed: boolean } | null>(null);

  const { client, observable } = result;
  const { query, variables } = observable;
  const getConnection = (data: unknown) => (data as Record<Key, PagedConnection | null> | undefined)?.[key];
  const loaded = getConnection(result.data);
  const connection = useIsKnown(result, key, !loaded?.edges.length) ? loaded : undefined;
  const edges = connection && getUniqueEdges(connection.edges);
  const end = getEnd(variables, connection);
  const hasNextPage = connection ? hasMore(connection) : false;
  const isLoadingMore = asked?.end === end && asked?.hasFailed === false;

  // The list has become longer or was replaced since the request.
  if (asked && asked.end !== end) setAsked(null);

  /** Returns the variables for the page after the list. */
  const getNextPage = (list: PagedConnection, size?: number) => ({
    ...variables,
    ...getPageVariables({
      after: list.pageInfo?.endCursor,
      offset: list.edges.length,
      loadedCount: countEntries(list),
      size,
    }),
  });
  useEffect(() => {
    shownLists.set(observable, { key, length: edges?.length ?? 0, getNextPage });
  });

  /**
   * Loads and appends the next page. Returns true if the list has changed in the meantime and the page no longer fits.
   */
  const loadPage = async (): Promise<boolean> => {
    const readList = () => getConnection(client.readQuery({ query, variables }));
    // If another query has replaced a record with one that lacks fields, only a refetch of the list restores them.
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
    const isOutdated = await loadPage().catch(() => false);
    // If the list still ends at the same place, the page hasn't arrived.
    await whenRendered();
    setAsked((asked) => (asked?.end === end ? { end, hasFailed: true } : asked));
    if (isOutdated) latestLoadMore.current();
  };
  const latestLoadMore = useValueRef(loadMore);

  return {
    nodes: edges?.map(({ node }) => node) as NodeOf<Data, Key>[] | undefined,
    totalCount: connection?.totalCount,
    hasNextPage,
    isLoadingMore,
    loadMore,
    /** Loads a failed page again. The user needs a button for this, because a short list may not scroll. */
    retry: asked?.end === end && asked?.hasFailed ? loadMore : undefined,
  };
}
