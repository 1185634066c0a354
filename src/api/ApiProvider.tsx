import { type ReactNode, useMemo } from 'react';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { useSession } from '#/session/SessionProvider';
import { FacilityAPIClient } from './FacilityAPIClient';
import { getHostForEnvironment } from './hosts';

const [Provider, useApi] = createRequiredContext<{ client: FacilityAPIClient }>(
  'ApiProvider is not detected.',
);

export { useApi };

/** Provides the REST client of the signed-in user. Without a session, there is none. */
export function ApiProvider({ children }: { children: ReactNode }) {
  const { session } = useSession();
  const value = useMemo(
    () =>
      session
        ? { client: new FacilityAPIClient(getHostForEnvironment(session.environment), session.token) }
        : undefined,
    [session],
  );
  return <Provider value={value}>{children}</Provider>;
}
