import type { ComponentProps } from 'react';
import { Screen } from './Screen';
import { WhenLoaded } from './WhenLoaded';

type Props = Pick<ComponentProps<typeof WhenLoaded>, 'result'> &
  Pick<ComponentProps<typeof Screen>, 'background'>;

/** Stands in place of screens that can't begin before the service has answered. */
export const WaitingScreen = ({ result, background }: Props) => (
  <Screen navigationType="back" background={background}>
    <WhenLoaded result={result} value={null}>
      {() => null}
    </WhenLoaded>
  </Screen>
);
