import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';
import { useAskedUntilAnswered } from '#/session/useAskedUntilAnswered';

type FeatureFlags = {
  /** The keys that are on; compare with `FeatureFlag`. */
  featureFlags: readonly string[];
  /** Those of them that hold in every organization. */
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
 * Adds what is switched on for a version, an organization or a facility to the flags of the provider around it. An
 * organization's take the place of those of any other.
 */
export function FeatureFlagsProvider({ facilityId, organizationId, appVersion, children }: Props) {
  const around = useFeatureFlags();
  const enclosing = organizationId ? around.generalFlags : around.featureFlags;
  const result = useGetFeatureFlagsQuery({ variables: { facilityId, organizationId, appVersion } });
  useAskedUntilAnswered(result);
  const { data, refetch } = result;

  // Analytics and every screen read the list: it stays the same one until its content changes.
  const featureFlags = useMemo(
    () => (data ? [...new Set([...enclosing, ...(data.featureFlags ?? [])])] : enclosing),
    [enclosing, data],
  );

  return (
    <Context.Provider
      value={{
        featureFlags,
        generalFlags: appVersion ? featureFlags : around.generalFlags,
        // A failed request leaves the list as it was.
        refetch: () => void refetch().catch(() => {}),
        loaded: Boolean(data),
      }}
    >
      {children}
    </Context.Provider>
  );
}
