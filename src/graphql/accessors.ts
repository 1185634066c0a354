import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';
import { type QueryResult, useLastingQuery } from './useLastingQuery';

type QueryOptions<Data, Variables extends OperationVariables> = useQuery.Options<Data, Variables> &
  (Record<never, never> extends Variables ? unknown : { variables: Variables });

type QueryArguments<Data, Variables extends OperationVariables> =
  Record<never, never> extends Variables
    ? [options?: QueryOptions<Data, Variables>]
    : [options: QueryOptions<Data, Variables>];

/** Creates the `use…Query` hook of a document. The generated files call this function. */
export const queryAccessor = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) =>
  function useDocumentQuery(...[options]: QueryArguments<Data, Variables>): QueryResult<Data, Variables> {
    return useLastingQuery(document, options);
  };
