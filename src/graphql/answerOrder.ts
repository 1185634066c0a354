import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { finalize, race, Subject, take, tap } from 'rxjs';

type Request = { key: string; laterAnswer: Subject<ApolloLink.Result> };

/**
 * On a bad connection a query that is sent again may be answered before the first one. The first answer would know
 * nothing of what was changed in between: whoever waits for it gets the later one, and waits no longer.
 */
export function createAnswerOrder(): ApolloLink {
  // In the order in which they were sent.
  const running = new Set<Request>();

  return new ApolloLink((operation, forward) => {
    if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);

    const request: Request = {
      key: `${operation.operationName} ${JSON.stringify(operation.variables)}`,
      laterAnswer: new Subject(),
    };
    running.add(request);
    return race(forward(operation), request.laterAnswer.pipe(take(1))).pipe(
      tap((answer) => {
        if (answer.errors) return;
        for (const earlier of running) {
          if (earlier === request) break;
          if (earlier.key === request.key) earlier.laterAnswer.next(answer);
        }
      }),
      finalize(() => running.delete(request)),
    );
  });
}
