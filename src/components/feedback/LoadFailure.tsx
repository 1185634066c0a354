import { useState } from 'react';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { Column } from '../layout/Column';
import { Typography } from '../Typography';
import { NextPageLoader } from './NextPageLoader';

type Props = {
  /** What the accessor of the failed query returns. */
  result: { refetch(): Promise<unknown> };
};

/** In place of a part of a page whose data could not be loaded. A whole screen has `ExceptionView`. */
export function LoadFailure({ result }: Props) {
  const [isTrying, setTrying] = useState(false);

  const retry = async () => {
    setTrying(true);
    await result.refetch().catch(() => {});
    setTrying(false);
  };

  return (
    <Column>
      <Typography role="body" color="subdued" textAlign="center">
        {ExceptionViewStrings.errorSubTitle}
      </Typography>
      <NextPageLoader loading={isTrying} onRetry={isTrying ? undefined : retry} />
    </Column>
  );
}
