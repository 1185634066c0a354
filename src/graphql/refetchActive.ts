import type { ApolloClient, DefaultContext, DocumentNode, OperationVariables } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import { whenRendered } from './whenRendered';

const getName = (query: DocumentNode): string | undefined => {
  const definition = getMainDefinition(query);
  return definition.kind === 'OperationDefinition' ? definition.name?.value : undefined;
};

/** What a query that a screen shows is asked through. */
export type Asked<Answer> = {
  queryName?: string;
  variables?: OperationVariables;
  options: { context?: DefaultContext };
  refetch(): Promise<Answer>;
};

/** Sends a request of its own: one that is under way already may have been answered before the change. */
export function readAnew<Answer>(query: Asked<Answer>): Promise<Answer> {
  const { context } = query.options;
  query.options.context = { ...context, queryDeduplication: false };
  const answer = query.refetch();
  query.options.context = context;
  return answer;
}

/**
 * Reads those of the documents anew that a mounted screen shows, and what else is given; the others are read when
 * their screen gains focus. Resolves when the screens show it, so nobody comes back to one that doesn't. Never fails:
 * what a query holds stays when it can't be read.
 */
export async function refetchActive(
  client: ApolloClient,
  documents: readonly DocumentNode[],
  others: readonly Asked<unknown>[] = [],
): Promise<void> {
  const names = documents.map(getName);
  const named = [...client.getObservableQueries('active')].filter(({ queryName }) =>
    names.includes(queryName),
  );
  await Promise.allSettled([...new Set<Asked<unknown>>([...named, ...others])].map(readAnew));
  await whenRendered();
}
