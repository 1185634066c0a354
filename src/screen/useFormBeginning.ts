import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useLastingQuery } from '#/graphql/useLastingQuery';
import { useFirstValue } from '#/hooks/useFirstValue';

/**
 * What a form begins with: what the service says when it opens, whatever other screens have read before. It stays
 * as it is, so that what was typed stays, and what differs from it is what the user has changed.
 */
export function useFormBeginning<Data, Variables extends OperationVariables, Value>(
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  getValue: (data: Data) => Value | null | undefined,
) {
  const result = useLastingQuery(query, { variables, fetchPolicy: 'no-cache' } as never);
  const data = result.error ? undefined : (result.data as Data | undefined);
  return { result, beginning: useFirstValue(data && getValue(data)) };
}
