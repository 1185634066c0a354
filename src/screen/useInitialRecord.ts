import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { type FieldPath, wasRead } from '#/graphql/failedFields';
import { useLastingQuery } from '#/graphql/useLastingQuery';
import { useFirstValue } from '#/hooks/useFirstValue';

/**
 * Reads the record that a form edits from the service, not from the cache. `initialRecord` is the record as it was when
 * the form opened. It never changes. So later responses don't replace the user's input, and the form can tell which
 * fields the user has changed.
 * `fields` names the fields that the form edits or needs for a decision. The form opens even if other fields couldn't
 * be read. A form that saves the whole record doesn't pass `fields`, because it would delete the values that couldn't
 * be read.
 */
export function useInitialRecord<Data, Variables extends OperationVariables, Key extends keyof Data & string>(
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  record: Key,
  fields?: readonly FieldPath<Data[Key]>[],
) {
  const result = useLastingQuery(query, { variables, fetchPolicy: 'no-cache' } as never);
  const isRead = fields
    ? wasRead(
        result,
        fields.map((field) => `${record}.${field}`),
      )
    : !result.error;
  const data = result.data as Data | undefined;
  return { result, initialRecord: useFirstValue(isRead ? data?.[record] : undefined) };
}
