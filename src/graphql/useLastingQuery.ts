import type { ApolloClient, DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useStartingOptions } from './BypassCache';

export type QueryResult<Data, Variables extends OperationVariables> = useQuery.Result<
  Data,
  Variables,
  'complete' | 'streaming' | 'empty'
>;

type Answer<Data> = { client: ApolloClient; document: DocumentNode; variables: string; data: Data };

const nothing = { data: undefined, previousData: undefined, dataState: 'empty', error: undefined } as const;

/**
 * The client's own hook drops its data when a request fails. This one keeps what was read before with the
 * same variables, beside the error: on a bad connection a refetch must not empty the screen.
 *
 * While it is skipped a query knows nothing, and it is asked anew afterwards: what it was asked about has changed.
 */
export function useLastingQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: useQuery.Options<Data, Variables> | undefined,
): QueryResult<Data, Variables> {
  // The cache and the last answer are read at each render: they change while the query and its variables stay.
  'use no memo';
  const startingOptions = useStartingOptions(options);
  const result = useQuery(document, startingOptions as never) as unknown as QueryResult<Data, Variables>;
  const { client, error, refetch } = result;
  const variables = JSON.stringify(result.variables);
  const lastAnswer = useRef<Answer<Data>>(undefined);

  const isSkipped = options?.skip ?? false;
  const wasSkipped = useRef(isSkipped);
  useEffect(() => {
    // A request that is on its way isn't sent twice.
    if (wasSkipped.current && !isSkipped) refetch().catch(() => {});
    wasSkipped.current = isSkipped;
  }, [isSkipped]);

  if (isSkipped) {
    lastAnswer.current = undefined;
    return { ...result, ...nothing, loading: false } as QueryResult<Data, Variables>;
  }

  const readCache = () =>
    options?.fetchPolicy === 'no-cache'
      ? undefined
      : client.readQuery({ query: document, variables: result.variables as Variables });
  // Other queries may have left a record in the cache with fewer fields than this one needs.
  const whole = error ? readCache() : result.data;
  if (whole) lastAnswer.current = { client, document, variables, data: whole as Data };

  const last = lastAnswer.current;
  const isOfThis = last?.client === client && last.document === document && last.variables === variables;
  if (!isOfThis || last.data === result.data) return result;
  return { ...result, data: last.data, dataState: 'complete' } as QueryResult<Data, Variables>;
}
