import { ExceptionView } from './ExceptionView';
import { LoadingCard } from './LoadingCard';

type Props = { loading: boolean; onRetry?(): unknown };

/** Below the headers of a list whose entries are on their way, or could not be loaded. */
export const MissingList = ({ loading, onRetry }: Props) =>
  loading ? <LoadingCard /> : <ExceptionView onRetryPressed={onRetry} />;
