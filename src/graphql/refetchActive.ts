import type { ApolloClient, DefaultContext, DocumentNode } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import { whenListIsWhole } from './usePagedConnection';

const getName = (query: DocumentNode): string | undefined => {
  const definition = getMainDefinition(query);
  return definition.kind === 'OperationDefinition' ? definition.name?.value : undefined;
};

/** What a query that a screen shows is asked through. */
export type Asked<Answer> = { options: { context?: DefaultContext }; refetch(): Promise<Answer> };

/** Sends a request of its own: one that is under way already may have been answered before the change. */
export function readAnew<Answer>(query: Asked<Answer>): Promise<Answer> {
  const { context } = query.options;
  query.options.context = { ...context, queryDeduplication: false };
  const answer = query.refetch();
  query.options.context = context;
  return answer;
}

/** Reads a query and all pages that it shows. Never fails: what it holds stays when it can't be read. */
export async function readWhole(query: Asked<unknown>): Promise<void> {
  await readAnew(query).catch(() => {});
  await whenListIsWhole(query);
}

/**
 * Reads those of the queries anew that a mounted screen shows; the others are read when their screen gains
 * focus. Never fails.
 */
export async function refetchActive(client: ApolloClient, queries: readonly DocumentNode[]): Promise<void> {
  const names = queries.map(getName);
  const refetches = [...client.getObservableQueries('active')]
    .filter(({ queryName }) => names.includes(queryName))
    .map(readWhole);
  await Promise.all(refetches);
}
