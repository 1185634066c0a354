import { ApolloLink, type DocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { getMainDefinition } from '@apollo/client/utilities';
import type { GraphQLFormattedError } from 'graphql';
import { map } from 'rxjs';
import { failedFieldsKey } from './AnswerCache';

type Reply = {
  data?: Record<string, unknown> | null;
  errors?: readonly GraphQLFormattedError[];
  extensions?: Record<string, unknown>;
};

type Edges = { edges?: readonly ({ node?: unknown } | null)[] };

/** A list without any readable record counts as missing. A further page doesn't, because other pages may follow. */
const isMissing = (value: unknown, isNextPage: boolean): boolean => {
  if (value === null || isNextPage) return value === null;
  const { edges = [] } = value as Edges;
  return edges.length > 0 && edges.every((edge) => edge === null || edge.node === null);
};

/** Returns the query's fields that are missing because of an error. An error without a path may belong to any field. */
export function getFailedFields({ data, errors }: Reply, isNextPage = false): string[] {
  if (!data || !errors?.length) return [];
  const named = errors.flatMap(({ path }) => (path ? String(path[0]) : []));
  const namesAll = named.length === errors.length;
  return Object.keys(data).filter(
    (key) => isMissing(data[key], isNextPage) && (!namesAll || named.includes(key)),
  );
}

/** Marks failed fields. The service returns null for them, and the cache must not store that as their value. */
function markFailures(reply: Reply, isNextPage: boolean): Reply {
  const failed = getFailedFields(reply, isNextPage);
  if (failed.length === 0) return reply;
  const isEmpty = Object.keys(reply.data ?? {}).every((key) => key === '__typename' || failed.includes(key));
  if (isEmpty) return { ...reply, data: undefined };
  const data = { ...reply.data, ...Object.fromEntries(failed.map((key) => [key, null])) };
  return { ...reply, data, extensions: { ...reply.extensions, [failedFieldsKey]: failed } };
}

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
  // For these fields, the cache has filled in the earlier values.
  const failedFields = (error.extensions?.[failedFieldsKey] ?? []) as string[];
  const failedPaths = error.errors.map(({ path }) => getFailedPath(data, path ?? []));
  return ![...failedFields, ...failedPaths].some((failed) =>
    fields.some((field) => !failed || contains(failed, field) || contains(field, failed)),
  );
}

const isQuery = (document: DocumentNode): boolean => {
  const definition = getMainDefinition(document);
  return definition.kind === 'OperationDefinition' && definition.operation === 'query';
};

export const failureMarker = new ApolloLink((operation, forward) =>
  isQuery(operation.query)
    ? forward(operation).pipe(
        map((reply) => markFailures(reply as Reply, operation.getContext().isNextPage) as typeof reply),
      )
    : forward(operation),
);
