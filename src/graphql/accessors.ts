import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useLazyQuery, useMutation, type useQuery } from '@apollo/client/react';
import { type QueryResult, useLastingQuery } from './useLastingQuery';

type QueryOptions<Data, Variables extends OperationVariables> = useQuery.Options<Data, Variables> &
  (Record<never, never> extends Variables ? unknown : { variables: Variables });

type QueryArguments<Data, Variables extends OperationVariables> =
  Record<never, never> extends Variables
    ? [options?: QueryOptions<Data, Variables>]
    : [options: QueryOptions<Data, Variables>];

/** Makes the `use…Query` of a document; the generated files call it. */
export const queryAccessor = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) =>
  function useDocumentQuery(...[options]: QueryArguments<Data, Variables>): QueryResult<Data, Variables> {
    return useLastingQuery(document, options);
  };

/** Makes the `use…LazyQuery` of a document, which sends nothing until its function is called. */
export const lazyQueryAccessor = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) =>
  function useDocumentLazyQuery(options?: useLazyQuery.Options<Data, Variables>) {
    return useLazyQuery(document, options);
  };

/** Makes the `use…Mutation` of a document. */
export const mutationAccessor = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) =>
  function useDocumentMutation(
    options?: useMutation.Options<Data, Variables>,
  ): useMutation.ResultTuple<Data, Variables> {
    return useMutation(document, options as never) as unknown as useMutation.ResultTuple<Data, Variables>;
  };
