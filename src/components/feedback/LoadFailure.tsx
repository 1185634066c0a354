import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { Column } from '../layout/Column';
import { Typography } from '../Typography';
import { NextPageLoader } from './NextPageLoader';
import { useRetry } from './useRetry';

type Props = {
  /** The result of the failed query's hook. */
  result: { refetch(): Promise<unknown> };
};

/** Shown instead of a section whose data couldn't be loaded. For a whole screen, use `ExceptionView`. */
export function LoadFailure({ result }: Props) {
  const { retry, isTrying } = useRetry(result.refetch);
  return (
    <Column>
      <Typography role="body" color="subdued" textAlign="center">
        {ExceptionViewStrings.errorSubTitle}
      </Typography>
      <NextPageLoader loading={isTrying} onRetry={isTrying ? undefined : retry} />
    </Column>
  );
}
