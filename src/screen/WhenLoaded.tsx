import type { ReactNode } from 'react';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { LoadingView } from '#/components/feedback/LoadingView';

/** Part of what the accessor of a query returns. */
type Result = { data?: unknown; error?: unknown; loading: boolean; refetch(): Promise<unknown> };

type Props<Value> = {
  /** The query that the value comes from, or all of them. */
  result: Result | readonly Result[];
  value: Value | null | undefined;
  /** Whether a failure comes with its picture. */
  hasPicture?: boolean;
  children(value: Value): ReactNode;
};

/** The content of a screen that waits for the service: what has come, or how the wait goes. */
export function WhenLoaded<Value>({ result, value, hasPicture, children }: Props<Value>) {
  if (value != null) return children(value);

  const results = [result].flat() as Result[];
  const hasFailed = results.some(({ error }) => error);
  const isMissing = !hasFailed && results.every(({ loading, data }) => !loading && data !== undefined);
  if (!hasFailed && !isMissing) return <LoadingView isFramed />;
  return (
    <ExceptionView
      isMissing={isMissing}
      hasPicture={hasPicture}
      onRetryPressed={() => Promise.all(results.map(({ refetch }) => refetch()))}
    />
  );
}
