import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useStartingOptions } from './StartAnew';

export type QueryResult<Data, Variables extends OperationVariables> = useQuery.Result<
  Data,
  Variables,
  'complete' | 'streaming' | 'empty'
>;

/**
 * The client's own hook drops its data when a request fails. This one keeps what was read before with the
 * same variables, beside the error: on a bad connection a refetch must not empty the screen.
 */
export function useLastingQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: useQuery.Options<Data, Variables> | undefined,
): QueryResult<Data, Variables> {
  // The cache is read anew at each render: its content changes while the query and its variables stay.
  'use no memo';
  const startingOptions = useStartingOptions(options);
  const result = useQuery(document, startingOptions as never) as unknown as QueryResult<Data, Variables>;
  if (!result.error || result.data) return result;

  const data = result.client.readQuery({ query: document, variables: result.variables as Variables });
  return data ? ({ ...result, data, dataState: 'complete' } as QueryResult<Data, Variables>) : result;
}
