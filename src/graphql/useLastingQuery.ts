import type { ApolloClient, DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useStartingOptions } from './BypassCache';
import { useRetriedQuery } from './useRetriedQuery';

export type QueryResult<Data, Variables extends OperationVariables> = useQuery.Result<
  Data,
  Variables,
  'complete' | 'streaming' | 'empty'
>;

type Answer<Data> = { client: ApolloClient; document: DocumentNode; variables: string; data: Data };

const nothing = { data: undefined, previousData: undefined, dataState: 'empty', error: undefined } as const;

/**
 * Works like Apollo's `useQuery`, but a failed refetch doesn't empty the screen. The result then has the error and the
 * earlier data for the same variables. If there was no response, the query is retried.
 *
 * While the query is skipped, it has no data. Afterwards it is sent again, because the cached data may be outdated.
 */
export function useLastingQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: useQuery.Options<Data, Variables> | undefined,
): QueryResult<Data, Variables> {
  // The React Compiler must not cache the results, because `client.readQuery` and `lastAnswer.current` can change.
  'use no memo';
  const startingOptions = useStartingOptions(options);
  const result = useQuery(document, startingOptions as never) as unknown as QueryResult<Data, Variables>;
  const { client, error, refetch } = result;
  const variables = JSON.stringify(result.variables);
  const lastAnswer = useRef<Answer<Data>>(undefined);

  const isSkipped = options?.skip ?? false;
  useRetriedQuery(result.observable, isSkipped);
  const wasSkipped = useRef(isSkipped);
  useEffect(() => {
    // If Apollo is already sending this request, it doesn't send a second one.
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
  // `readCache` returns null if another query has replaced a record with one that lacks fields.
  const whole = error ? readCache() : result.data;
  if (whole) lastAnswer.current = { client, document, variables, data: whole as Data };

  const last = lastAnswer.current;
  const isOfThis = last?.client === client && last.document === document && last.variables === variables;
  if (!isOfThis || last.data === result.data) return result;
  return { ...result, data: last.data, dataState: 'complete' } as QueryResult<Data, Variables>;
}
