type Edge<Node> = { node?: Node | null } | null;
type Connection<Node> = { edges: readonly Edge<Node>[] };

/** The nodes of a connection, without the gaps that the service leaves for records it could not read. */
export function getNodesFromConnection<Node>(connection: Connection<Node>): Node[];
export function getNodesFromConnection<Node>(
  connection: Connection<Node> | null | undefined,
): Node[] | undefined;
export function getNodesFromConnection<Node>(connection: Connection<Node> | null | undefined) {
  return connection?.edges.flatMap((edge) => edge?.node ?? []);
}

/** The users of an organization's memberships, without the gaps where a membership has no user. */
export const getUsersOfMembers = <User>(
  members: Connection<{ user: User | null }> | null | undefined,
): User[] | undefined => getNodesFromConnection(members)?.flatMap(({ user }) => user ?? []);

type Present<E> = NonNullable<E> & {
  node: NonNullable<NonNullable<E> extends { node?: infer N } ? N : never>;
};

/** The edges of several pages in order, each record once, at its first place. */
export function getUniqueEdges<E extends Edge<{ id: string }>>(edges: readonly E[]): Present<E>[] {
  const ids = new Set<string>();
  return edges.filter((edge): edge is Present<E> => {
    const id = edge?.node?.id;
    if (!id || ids.has(id)) return false;
    ids.add(id);
    return true;
  });
}

/** A list that comes page by page. */
export type PagedConnection = {
  totalCount?: number;
  /** Lists that are paged by offset have none. */
  pageInfo?: { endCursor?: string | null; hasNextPage: boolean };
  edges: readonly Edge<{ id: string }>[];
};

export const countEntries = ({ edges }: PagedConnection): number => getUniqueEdges(edges).length;

export const hasMore = (list: PagedConnection): boolean =>
  list.pageInfo ? list.pageInfo.hasNextPage : countEntries(list) < (list.totalCount ?? 0);
