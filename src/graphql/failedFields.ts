import { CombinedGraphQLErrors } from '@apollo/client/errors';

/** Returns the path of the field that is null because of an error. If the failed field can't be null, its parent is. */
function getFailedPath(data: unknown, path: readonly (string | number)[]): string {
  const names: (string | number)[] = [];
  let value = data;
  for (const key of path) {
    if (value == null) break;
    names.push(key);
    value = (value as Record<string | number, unknown>)[key];
  }
  // Without the indices, because the failure of an entry counts as a failure of its list.
  return names.filter((name) => typeof name === 'string').join('.');
}

const contains = (path: string, other: string) => `${other}.`.startsWith(`${path}.`);

type Paths<Value, Depth extends 1[] = []> = Depth['length'] extends 5
  ? never
  : Value extends readonly (infer Item)[]
    ? Paths<NonNullable<Item>, Depth>
    : Value extends object
      ? {
          [Key in keyof Value & string]-?: Key | `${Key}.${Paths<NonNullable<Value[Key]>, [...Depth, 1]>}`;
        }[keyof Value & string]
      : never;

/** The path of any field in a response, such as "workOrder.invoiceSets". */
export type FieldPath<Data> = Paths<NonNullable<Data>>;

/** Returns true if these fields ("workOrder.invoiceSets") have current values, even if others have failed. */
export function wasRead(
  { data, error }: { data?: unknown; error?: unknown },
  fields: readonly string[],
): boolean {
  if (!data || !error) return Boolean(data);
  if (!CombinedGraphQLErrors.is(error)) return false;
  const failedPaths = error.errors.map(({ path }) => getFailedPath(data, path ?? []));
  return !failedPaths.some((failed) =>
    fields.some((field) => !failed || contains(failed, field) || contains(field, failed)),
  );
}
