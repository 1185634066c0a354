import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { type FieldPath, wasRead } from '#/graphql/failedFields';
import { useLastingQuery } from '#/graphql/useLastingQuery';
import { useFirstValue } from '#/hooks/useFirstValue';

/**
 * What a form begins with: what the service says of a record when it opens, whatever other screens have read before. It
 * stays as it is, so that what was typed stays, and what differs from it is what the user has changed.
 *
 * `fields` are those that the form edits, or decides something by: it opens even where others couldn't be read. A form
 * that saves the record whole names none, or it would empty what is missing.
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
  return { result, beginning: useFirstValue(isRead ? data?.[record] : undefined) };
}
