import { LoadFailure } from './LoadFailure';
import { LoadingCard } from './LoadingCard';

type Props = {
  /** What the accessor of the part's query returns. */
  result: { loading: boolean; refetch(): Promise<unknown> };
};

/** In place of a part of a page that is on its way, or could not be loaded. */
export const MissingPart = ({ result }: Props) =>
  result.loading ? <LoadingCard /> : <LoadFailure result={result} />;
