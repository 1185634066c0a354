import type { ApolloClient, DocumentNode } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import { whenListIsWhole } from './usePagedConnection';

const getName = (query: DocumentNode): string | undefined => {
  const definition = getMainDefinition(query);
  return definition.kind === 'OperationDefinition' ? definition.name?.value : undefined;
};

/**
 * Reads those of the queries anew that a mounted screen shows; the others are read when their screen gains
 * focus. Never fails: what a query holds stays when it can't be read.
 */
export async function refetchActive(client: ApolloClient, queries: readonly DocumentNode[]): Promise<void> {
  const names = queries.map(getName);
  const refetches = [...client.getObservableQueries('active')]
    .filter(({ queryName }) => names.includes(queryName))
    .map(async (query) => {
      await query.refetch().catch(() => {});
      await whenListIsWhole(query);
    });
  await Promise.all(refetches);
}
