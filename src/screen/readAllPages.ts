import { getNodesFromConnection } from '#/graphql/connections';

type Page<Node> = Parameters<typeof getNodesFromConnection<Node>>[0] & {
  pageInfo: { hasNextPage: boolean; endCursor: string | null };
};

/** All of a list, of which a service gives a hundred entries at a time. Its `first` page may be known already. */
export async function readAllPages<Node>(
  readPage: (after?: string) => Promise<Page<Node> | null>,
  first?: Page<Node> | null,
): Promise<Node[]> {
  const nodes: Node[] = [];
  let page = first ?? (await readPage());
  while (page) {
    nodes.push(...getNodesFromConnection(page));
    const { hasNextPage, endCursor } = page.pageInfo;
    page = hasNextPage && endCursor ? await readPage(endCursor) : null;
  }
  return nodes;
}
