import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';
import { useSession } from '#/session/SessionProvider';

type FeatureFlags = {
  /** Keys of all features that are on. Compare them with `FeatureFlag`. */
  featureFlags: readonly string[];
  /** Keys of the features that are on in every organization. */
  generalFlags: readonly string[];
  refetch(): void;
  loaded: boolean;
};

const noFlags: readonly string[] = [];

const Context = createContext<FeatureFlags>({
  featureFlags: noFlags,
  generalFlags: noFlags,
  refetch() {},
  loaded: false,
});

export const useFeatureFlags = () => useContext(Context);

type Props = {
  facilityId?: string;
  organizationId?: string;
  appVersion?: string;
  children: ReactNode;
};

/**
 * Adds the flags of an app version, an organization or a facility to those of the provider above. The flags
 * of an organization replace those of any other organization.
 */
export function FeatureFlagsProvider({ facilityId, organizationId, appVersion, children }: Props) {
  const around = useFeatureFlags();
  const enclosing = organizationId ? around.generalFlags : around.featureFlags;
  const { session } = useSession();
  const { data, refetch } = useGetFeatureFlagsQuery({
    variables: { facilityId, organizationId, appVersion },
    // Without a session, the app doesn't know which service to ask.
    skip: !session,
  });

  // Analytics and every screen read this list, so it keeps its identity until its content changes.
  const featureFlags = useMemo(
    () => (data ? [...new Set([...enclosing, ...(data.featureFlags ?? [])])] : enclosing),
    [enclosing, data],
  );

  return (
    <Context.Provider
      value={{
        featureFlags,
        generalFlags: appVersion ? featureFlags : around.generalFlags,
        // If the request fails, the list doesn't change.
        refetch: () => void refetch().catch(() => {}),
        loaded: Boolean(data),
      }}
    >
      {children}
    </Context.Provider>
  );
}
