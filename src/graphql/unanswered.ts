import { ApolloLink } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { OperationTypeNode } from 'graphql';
import { tap } from 'rxjs';
import type { Asked } from './refetchActive';

type Query = { observable?: Asked<unknown>; refetch(): Promise<unknown> };

const getKey = ({ queryName, variables }: Pick<Asked<unknown>, 'queryName' | 'variables'>): string =>
  `${queryName} ${JSON.stringify(variables)}`;

/** The readings whose last request got no answer. */
const unanswered = new Set<string>();

/** What stands between the app and the service says so when it gives up. */
export const isNoAnswer = ({ data, errors }: ApolloLink.Result): boolean =>
  !data && Boolean(errors?.every(({ path }) => !path?.length));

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
        // A refusal is an answer, and stays one.
        if (!ServerError.is(error) || error.statusCode >= 500) unanswered.add(key);
      },
    }),
  );
});

const retryAfter = 3000;

/** Asks again, every few seconds, for those of the queries that got no answer. Returns how to stop. */
export function askUntilAnswered(getQueries: () => readonly Query[]): () => void {
  const timer = setInterval(() => {
    for (const { observable, refetch } of getQueries()) {
      if (observable && unanswered.has(getKey(observable))) refetch().catch(() => {});
    }
  }, retryAfter);
  return () => clearInterval(timer);
}
