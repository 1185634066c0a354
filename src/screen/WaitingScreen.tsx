import type { ComponentProps } from 'react';
import { Screen } from './Screen';
import { WhenLoaded } from './WhenLoaded';

type Props = Pick<ComponentProps<typeof WhenLoaded>, 'result'> &
  Pick<ComponentProps<typeof Screen>, 'background'>;

/** Shown instead of a screen that can't open before its data has loaded. */
export const WaitingScreen = ({ result, background }: Props) => (
  <Screen navigationType="back" background={background} isTracked={false}>
    <WhenLoaded result={result} value={null}>
      {() => null}
    </WhenLoaded>
  </Screen>
);
