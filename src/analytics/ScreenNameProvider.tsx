import { type ReactNode, useState } from 'react';
import { createRequiredContext } from '#/hooks/createRequiredContext';

export type ScreenContext = {
  currentScreenName: string;
  prevScreenName: string;
  currentScreenLocation: string | null;
  prevScreenLocation: string | null;
};

type Value = {
  screenContext: ScreenContext;
  setScreenContext(context: ScreenContext): void;
  /** Shows the name of every screen in a banner. */
  debugOption: boolean;
  setDebugOption(on: boolean): void;
};

const [Provider, useScreenNameTracking] = createRequiredContext<Value>(
  'Screen Name provider is not mounted.',
);

export { useScreenNameTracking };

/** Provides the names of the current screen and the previous one. */
export function ScreenNameProvider({ children }: { children: ReactNode }) {
  const [screenContext, setScreenContext] = useState<ScreenContext>({
    currentScreenName: '',
    prevScreenName: '',
    currentScreenLocation: null,
    prevScreenLocation: null,
  });
  const [debugOption, setDebugOption] = useState(false);

  return (
    <Provider value={{ screenContext, setScreenContext, debugOption, setDebugOption }}>{children}</Provider>
  );
}
