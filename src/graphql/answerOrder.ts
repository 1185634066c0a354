import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { finalize, map } from 'rxjs';

type Request = { key: string; laterAnswer?: ApolloLink.Result };

/**
 * On a bad connection a query that is sent again may be answered before the first one. The first answer knows
 * nothing of what was changed in between: whoever waits for it gets the later one.
 */
export function createAnswerOrder(): ApolloLink {
  // In the order in which they were sent.
  const running = new Set<Request>();

  return new ApolloLink((operation, forward) => {
    if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);

    const request: Request = { key: `${operation.operationName} ${JSON.stringify(operation.variables)}` };
    running.add(request);
    return forward(operation).pipe(
      map((answer) => {
        const latest = request.laterAnswer ?? answer;
        for (const other of running) {
          if (other === request) break;
          if (other.key === request.key && !latest.errors) other.laterAnswer = latest;
        }
        return latest;
      }),
      finalize(() => running.delete(request)),
    );
  });
}
