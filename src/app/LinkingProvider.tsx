import { type ReactNode, useEffect, useState } from 'react';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { openingLink } from '#/platform/openingLink';

type Value = {
  isInitialURLLoaded: boolean;
  /** The link that opened the app. Later links don't change it. */
  initialURL: string | null;
};

const [Provider, useLinking] = createRequiredContext<Value>('LinkingProvider is not mounted.');

export { useLinking };

export function LinkingProvider({ children }: { children: ReactNode }) {
  const [value, setValue] = useState<Value>({ isInitialURLLoaded: false, initialURL: null });

  useEffect(() => {
    openingLink.get().then(
      (initialURL) => setValue({ isInitialURLLoaded: true, initialURL }),
      () => {},
    );
  }, []);

  return <Provider value={value}>{children}</Provider>;
}
