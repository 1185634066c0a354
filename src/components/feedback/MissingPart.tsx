import { LoadFailure } from './LoadFailure';
import { LoadingCard } from './LoadingCard';

type Props = {
  /** The result of the section's query hook. */
  result: { loading: boolean; refetch(): Promise<unknown> };
};

/** Shown instead of a section that has no data yet: a spinner or, after a failure, "Try again". */
export const MissingPart = ({ result }: Props) =>
  result.loading ? <LoadingCard /> : <LoadFailure result={result} />;
