import { ApolloLink, type DocumentNode } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import type { GraphQLFormattedError } from 'graphql';
import { map } from 'rxjs';
import { failedFieldsKey } from './AnswerCache';

type Reply = {
  data?: Record<string, unknown> | null;
  errors?: readonly GraphQLFormattedError[];
  extensions?: Record<string, unknown>;
};

/** The fields of a reply that are null because of an error. An error that names no field may be any one's. */
export function getFailedFields({ data, errors }: Reply): string[] {
  if (!data || !errors?.length) return [];
  const named = errors.flatMap(({ path }) => (path ? String(path[0]) : []));
  const namesAll = named.length === errors.length;
  return Object.keys(data).filter((key) => data[key] === null && (!namesAll || named.includes(key)));
}

/** Services answer most failures with null in place of what failed, which looks like an answer. */
export function markFailures(reply: Reply): Reply {
  const failed = getFailedFields(reply);
  if (failed.length === 0) return reply;
  const isEmpty = Object.keys(reply.data ?? {}).every((key) => key === '__typename' || failed.includes(key));
  if (isEmpty) return { ...reply, data: undefined };
  return { ...reply, extensions: { ...reply.extensions, [failedFieldsKey]: failed } };
}

const isQuery = (document: DocumentNode): boolean => {
  const definition = getMainDefinition(document);
  return definition.kind === 'OperationDefinition' && definition.operation === 'query';
};

export const failureMarker = new ApolloLink((operation, forward) =>
  isQuery(operation.query)
    ? forward(operation).pipe(map((reply) => markFailures(reply as Reply) as typeof reply))
    : forward(operation),
);
