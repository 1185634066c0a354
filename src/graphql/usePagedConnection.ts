import type { ApolloClient, InMemoryCache, ObservableQuery, OperationVariables } from '@apollo/client';
import { useEffect, useRef, useState } from 'react';
import { filter, firstValueFrom } from 'rxjs';
import { useValueRef } from '#/hooks/useValueRef';
import { appendPage } from './appendPage';
import { getNodesFromConnection, getUniqueEdges } from './connections';

type Edge = { node?: { id: string } | null } | null;

type PagedConnection = {
  totalCount?: number;
  /** Lists that are paged by offset have none. */
  pageInfo?: { endCursor?: string | null; hasNextPage: boolean };
  edges: readonly Edge[];
};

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

/** Services refuse larger pages. */
const largestPage = 100;

/** Where a list ends for now: a page continues the list only for as long as this stays the same. */
const getEnd = (variables: object | undefined, { edges }: PagedConnection) =>
  JSON.stringify([variables, edges.length, edges.at(-1)?.node?.id]);

const hasMore = ({ pageInfo, totalCount = 0, edges }: PagedConnection): boolean =>
  pageInfo ? pageInfo.hasNextPage : getUniqueEdges(edges).length < totalCount;

/** `stuck`: it failed or brought nothing new, as can happen where pages are counted off. */
type Outcome = 'joined' | 'stuck' | 'outdated';

/** What has come is rendered a moment later. */
const whenRendered = () => new Promise((resolve) => setTimeout(resolve));

/** Resolves once the query isn't being read. Until then the client shows nothing that joins the query's result. */
async function whenRead<Data, Variables extends OperationVariables>(query: ObservableQuery<Data, Variables>) {
  if (query.hasObservers()) await firstValueFrom(query.pipe(filter(({ loading }) => !loading)));
}

/** How far lists that have begun anew are in regaining their length, by their query. */
const refills = new WeakMap<object, Promise<void>>();

/** Resolves when what was read anew of a query shows, however many pages of it there are. */
export async function whenListIsWhole(query: object): Promise<void> {
  // The first page, once it is rendered, asks for those that follow.
  await whenRendered();
  await refills.get(query);
}

/**
 * Reads a connection page by page. The query itself asks for the first page; the pages that follow join its
 * result, so their records stay up to date like any others. When the first page is read anew, the list stays
 * as it was until as many entries have come as it had.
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

  const getConnection = (data: unknown) => (data as Record<Key, PagedConnection | null> | undefined)?.[key];
  const connection = getConnection(data);
  const end = connection && getEnd(observable.variables, connection);
  const hasNextPage = connection ? hasMore(connection) : false;
  const edges = connection && getUniqueEdges(connection.edges);

  // The list has gone on since, or begun anew.
  if (asked && asked.end !== end) setAsked(null);

  const readList = () => {
    const { query, variables } = observable;
    const list = getConnection(client.readQuery({ query, variables }));
    return list && { ...list, end: getEnd(variables, list) };
  };

  /** Asks for the page that follows the list as the cache holds it. */
  const loadPage = async (size?: number): Promise<Outcome> => {
    const { query, variables } = observable;
    const list = readList();
    if (!list) {
      // Another query has left a record with fewer fields. Only the list's own answer can bring them back.
      await observable.refetch().catch(() => {});
      return readList() ? 'outdated' : 'stuck';
    }
    const loadedCount = getUniqueEdges(list.edges).length;
    const page = getPageVariables({ after: list.pageInfo?.endCursor, loadedCount, size });
    const pageVariables = { ...variables, ...page };
    const reply = await client
      .query({ query, variables: pageVariables, fetchPolicy: 'network-only', errorPolicy: 'all' })
      .catch(() => undefined);
    if (!getConnection(reply?.data)) return 'stuck';

    await whenRead(observable);
    // The list may have begun anew since, with other filters or a fresh first page.
    if (readList()?.end !== list.end) return 'outdated';
    appendPage(client.cache as InMemoryCache, { query, key, variables, pageVariables });
    return getUniqueEdges(readList()?.edges ?? []).length > loadedCount ? 'joined' : 'stuck';
  };

  const listKey = JSON.stringify(observable.variables);
  const loadPages = async (count: number) => {
    while (true) {
      // The list may begin anew until then.
      await whenRendered();
      await whenRead(observable);
      const list = readList();
      const missing = list && hasMore(list) ? count - getUniqueEdges(list.edges).length : 0;
      if (missing <= 0 || (await loadPage(Math.min(missing, largestPage))) === 'stuck') return;
    }
  };
  const keptEdges = useKeptEdges(listKey, connection, (count) => {
    const refill = loadPages(count);
    refills.set(observable, refill);
    return refill;
  });

  const isLoadingMore = asked !== null && asked.end === end && !asked.hasFailed;

  // Lists tell only once that their end was reached, which may be while they are read anew.
  const wantedList = useRef<string>(null);

  const loadMore = async () => {
    if (!end || !hasNextPage || isLoadingMore) return;
    wantedList.current = keptEdges ? listKey : null;
    if (keptEdges) return;
    setAsked({ end, hasFailed: false });
    const outcome = await loadPage();
    // A list that still ends there by then got nothing.
    await whenRendered();
    setAsked((asked) => (asked?.end === end ? { end, hasFailed: true } : asked));
    if (outcome === 'outdated' && latest.current.listKey === listKey) latest.current.loadMore();
  };
  const latest = useValueRef({ listKey, loadMore });

  useEffect(() => {
    if (!keptEdges && wantedList.current === listKey) latest.current.loadMore();
  }, [keptEdges, listKey]);

  const shownEdges = keptEdges ?? edges;
  return {
    nodes: (shownEdges && getNodesFromConnection({ edges: shownEdges })) as NodeOf<Data, Key>[] | undefined,
    totalCount: connection?.totalCount,
    hasNextPage,
    isLoadingMore,
    loadMore,
    /** Asks again for a page that failed. A short list can't be scrolled to its end a second time. */
    retry: asked?.end === end && asked?.hasFailed ? loadMore : undefined,
  };
}

/**
 * What a list showed before it began anew, while `refill` brings as many entries as there were. Nothing as
 * soon as the list itself can be shown.
 */
function useKeptEdges(
  listKey: string,
  connection: PagedConnection | null | undefined,
  refill: (count: number) => Promise<void>,
) {
  const [last, setLast] = useState({ listKey, connection });
  const [kept, setKept] = useState<{ listKey: string; edges: ReturnType<typeof getUniqueEdges<Edge>> }>();
  const latestRefill = useValueRef(refill);

  if (last.listKey !== listKey || last.connection !== connection) {
    setLast({ listKey, connection });
    const before = last.listKey === listKey ? last.connection : undefined;
    const hasBegunAnew =
      before && connection && hasMore(connection) && connection.edges.length < before.edges.length;
    if (hasBegunAnew && kept?.listKey !== listKey) setKept({ listKey, edges: getUniqueEdges(before.edges) });
  }

  useEffect(() => {
    if (!kept) return;
    const show = () => setKept((current) => (current === kept ? undefined : current));
    latestRefill.current(kept.edges.length).finally(show);
  }, [kept]);

  return kept?.listKey === listKey ? kept.edges : undefined;
}
