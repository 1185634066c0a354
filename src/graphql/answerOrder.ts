import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { finalize, race, Subject, take, tap } from 'rxjs';

type Request = { key: string; laterAnswer: Subject<ApolloLink.Result> };

/**
 * Keeps late responses from bringing back outdated data. On a bad connection, the response to the newer of two equal
 * queries may arrive first. This link then returns it for the older query too, and ignores the older response.
 */
export function createAnswerOrder(): ApolloLink {
  // In the order in which the requests were sent.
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
