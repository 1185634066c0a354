import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { Column } from '../layout/Column';
import { Typography } from '../Typography';
import { NextPageLoader } from './NextPageLoader';
import { useRetry } from './useRetry';

type Props = {
  /** What the accessor of the failed query returns. */
  result: { refetch(): Promise<unknown> };
};

/** In place of a part of a page whose data could not be loaded. A whole screen has `ExceptionView`. */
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
