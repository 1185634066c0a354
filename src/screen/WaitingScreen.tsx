import type { ComponentProps } from 'react';
import { Screen } from './Screen';
import { WhenLoaded } from './WhenLoaded';

type Props = Pick<ComponentProps<typeof WhenLoaded>, 'result'>;

/** Stands in place of screens that can't begin before the service has answered. */
export const WaitingScreen = ({ result }: Props) => (
  <Screen navigationType="back">
    <WhenLoaded result={result} value={null}>
      {() => null}
    </WhenLoaded>
  </Screen>
);
