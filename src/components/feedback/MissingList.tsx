import { ExceptionView } from './ExceptionView';
import { LoadingCard } from './LoadingCard';

type Props = { loading: boolean; hasPicture?: boolean; onRetry?(): unknown };

/** Shown below the header of a list that has no items yet: a spinner or, after a failure, "Try again". */
export const MissingList = ({ loading, hasPicture, onRetry }: Props) =>
  loading ? <LoadingCard /> : <ExceptionView hasPicture={hasPicture} onRetryPressed={onRetry} />;
