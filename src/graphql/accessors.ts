import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useLazyQuery, useMutation, type useQuery } from '@apollo/client/react';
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

/** Creates the `use…LazyQuery` hook of a document. The hook sends nothing until its function is called. */
export const lazyQueryAccessor = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) =>
  function useDocumentLazyQuery(options?: useLazyQuery.Options<Data, Variables>) {
    return useLazyQuery(document, options);
  };

/** Creates the `use…Mutation` hook of a document. */
export const mutationAccessor = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) =>
  function useDocumentMutation(
    options?: useMutation.Options<Data, Variables>,
  ): useMutation.ResultTuple<Data, Variables> {
    return useMutation(document, options as never) as unknown as useMutation.ResultTuple<Data, Variables>;
  };
