import { GraphQLError } from 'graphql';

type Page = { first?: number | null; after?: string | null; skip?: number | null };

/** Size of a page if the request names none. */
const defaultSize = 100;

/** Returns one page of the records. A cursor is the number of records up to that point. */
export function toConnection<Node>(nodes: Node[], { first, after, skip }: Page = {}) {
  const start = skip ?? Number(after || 0);
  const end = start + (first ?? defaultSize);
  const page = nodes.slice(start, end);
  return {
    totalCount: nodes.length,
    pageInfo: { endCursor: String(start + page.length), hasNextPage: end < nodes.length },
    edges: page.map((node) => ({ node })),
  };
}

type SortKeys<Node> = Record<string, (node: Node) => string | number | boolean | null>;

const toCamelCase = (key: string) => key.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());

/**
 * Sorts by keys that are separated by commas. A minus before a key means descending. Keys may be in camel
 * case or snake case.
 */
export function sort<Node>(nodes: Node[], orderBy: string | null | undefined, keys: SortKeys<Node>): Node[] {
  if (!orderBy) return nodes;
  const criteria = orderBy.split(',').map((criterion) => {
    const getValue = keys[toCamelCase(criterion.replace('-', ''))];
    if (!getValue) throw new GraphQLError(`Can't sort by "${criterion}".`);
    return { getValue, direction: criterion.startsWith('-') ? -1 : 1 };
  });
  return nodes.toSorted((a, b) => {
    for (const { getValue, direction } of criteria) {
      const [left, right] = [getValue(a) ?? '', getValue(b) ?? ''];
      if (left !== right) return left < right ? -direction : direction;
    }
    return 0;
  });
}
