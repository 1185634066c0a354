import { ApolloLink } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { OperationTypeNode } from 'graphql';
import { tap } from 'rxjs';
import { type GetUnanswered, retryUnanswered } from '#/api/retries';
import type { Asked } from './refetchActive';

export type Query = { observable?: Asked<unknown>; refetch(): Promise<unknown> };

const getKey = ({ queryName, variables }: Pick<Asked<unknown>, 'queryName' | 'variables'>): string =>
  `${queryName} ${JSON.stringify(variables)}`;

/** The readings whose last request got no answer. */
const unanswered = new Set<string>();

/** What stands between the app and the service says so when it gives up. */
export const isNoAnswer = ({ data, errors }: ApolloLink.Result): boolean =>
  !data && Boolean(errors?.every(({ path }) => !path?.length));

/** A refusal is an answer, and stays one. */
export const isRefusedRequest = (error: unknown): boolean => ServerError.is(error) && error.statusCode < 500;

/**
 * Notes which queries got no answer. Their own results don't tell for long: whatever else is read of the same records
 * takes the error away.
 */
export const answerWatcher = new ApolloLink((operation, forward) => {
  if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
  const key = getKey({ queryName: operation.operationName, variables: operation.variables });
  unanswered.delete(key);
  return forward(operation).pipe(
    tap({
      next: (answer) => {
        if (isNoAnswer(answer)) unanswered.add(key);
      },
      error: (error) => {
        if (!isRefusedRequest(error)) unanswered.add(key);
      },
    }),
  );
});

/** Queries that somebody asks for by a rule of their own. */
const claimed = new Set<Asked<unknown>>();

const isUnanswered = ({ observable }: Query): boolean =>
  observable !== undefined && unanswered.has(getKey(observable)) && !claimed.has(observable);

/** Asks again for those of the queries that got no answer. Returns how to stop. */
export const askUntilAnswered = (getQueries: () => readonly Query[]): (() => void) =>
  retryUnanswered(() =>
    getQueries()
      .filter(isUnanswered)
      .map(({ refetch }) => refetch),
  );

/** Has nobody else ask again for the queries: the caller tells whether that is needed, and how. */
export function askByOwnRule(queries: readonly Asked<unknown>[], getUnanswered: GetUnanswered): () => void {
  for (const query of queries) claimed.add(query);
  const stop = retryUnanswered(getUnanswered);
  return () => {
    for (const query of queries) claimed.delete(query);
    stop();
  };
}
