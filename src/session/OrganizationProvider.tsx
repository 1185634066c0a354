import { type ReactNode, useEffect, useState } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { FeatureFlagsProvider } from '#/analytics/FeatureFlagsProvider';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { keyValueStorage } from '#/platform/keyValueStorage';
import { type Me, useMe } from './MeProvider';

export type Client = Me['clientMemberships'][number]['client'];

type Value = {
  client: Client | null;
  /** Switches to another of the user's organizations. Ignores the ids of all others. */
  setClient(id: string): void;
};

const [Provider, useOrganization] = createRequiredContext<Value>('OrganizationProvider is not detected.');

export { useOrganization };

const storageKey = 'defaultOrganization';

type OwnerProps = {
  id: string | undefined;
  /** Called when one of the screens below switches to another organization. */
  onSwitch?(id: string): void;
  children: ReactNode;
};

/**
 * Makes the screens below work in the organization that owns a record, if the user belongs to it. Links and
 * some lists open records of organizations other than the chosen one.
 */
export function OwningOrganization({ id, onSwitch, children }: OwnerProps) {
  const { me } = useMe();
  const chosen = useOrganization();
  const found = me?.clientMemberships.find(({ client }) => client.id === id)?.client;
  // Users who leave an organization still see its record until the next refetch. Until then, its money keeps
  // its own currency.
  const [known, setKnown] = useState(found);
  if (found && found !== known) setKnown(found);
  const client = found ?? (known && known.id === id ? known : chosen.client);
  const setClient = (id: string) => {
    chosen.setClient(id);
    onSwitch?.(id);
  };
  return (
    <Provider value={{ client, setClient }}>
      <AnalyticsContextProvider value={{ clientId: client?.id }}>
        <FeatureFlagsProvider organizationId={client?.id}>{children}</FeatureFlagsProvider>
      </AnalyticsContextProvider>
    </Provider>
  );
}

/** Provides the organization in which the screens work, and remembers the choice between launches. */
export function OrganizationProvider({ children }: { children: ReactNode }) {
  const { me } = useMe();
  const [chosenId, setChosenId] = useState<string>();
  const clients = me?.clientMemberships.map((membership) => membership.client) ?? [];
  // The organization comes from the current user's record, so that of an earlier user never remains.
  const client = clients.find(({ id }) => id === chosenId) ?? null;

  const setClient = (id: string) => {
    if (!clients.some((client) => client.id === id)) return;
    setChosenId(id);
    keyValueStorage.set(storageKey, id).catch(() => {});
  };

  useEffect(() => {
    const [first] = clients;
    // A choice from this session stays, even if the phone had no space to store it.
    if (!first || client) return;
    let current = true;
    keyValueStorage.get(storageKey).then(
      (storedId) => {
        if (!current) return;
        if (storedId && clients.some((client) => client.id === storedId)) setChosenId(storedId);
        else setClient(first.id);
      },
      () => current && setChosenId(first.id),
    );
    return () => {
      current = false;
    };
  }, [me]);

  return <Provider value={{ client, setClient }}>{children}</Provider>;
}
