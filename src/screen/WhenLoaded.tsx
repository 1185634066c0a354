import type { ReactNode } from 'react';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { LoadingView } from '#/components/feedback/LoadingView';

/** The parts of a `use…Query` result that are needed here. */
type Result = { data?: unknown; error?: unknown; loading: boolean; refetch(): Promise<unknown> };

type Props<Value> = {
  /** The result of the query that returns the value, or several results. */
  result: Result | readonly Result[];
  value: Value | null | undefined;
  /** Whether a failure is shown with a picture. */
  hasPicture?: boolean;
  children(value: Value): ReactNode;
};

/** Shows the content as soon as there is a value. Until then, shows a spinner or the reason why there is none. */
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
