import { type ReactNode, useEffect, useState } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { FeatureFlagsProvider } from '#/analytics/FeatureFlagsProvider';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { keyValueStorage } from '#/platform/keyValueStorage';
import { type Me, useMe } from './MeProvider';

export type Client = Me['clientMemberships'][number]['client'];

type Value = {
  client: Client | null;
  /** Chooses another of the user's organizations; an id that names none of them is ignored. */
  setClient(id: string): void;
};

const [Provider, useOrganization] = createRequiredContext<Value>('OrganizationProvider is not detected.');

export { useOrganization };

const storageKey = 'defaultOrganization';

type OwnerProps = { id: string | undefined; children: ReactNode };

/**
 * Has the screens below work in the organization that a record belongs to, if it is one of the user's: links and
 * some lists lead to records of another one than the chosen.
 */
export function OwningOrganization({ id, children }: OwnerProps) {
  const { me } = useMe();
  const chosen = useOrganization();
  const found = me?.clientMemberships.find(({ client }) => client.id === id)?.client;
  // Whoever is no longer a member still sees the record until it is read anew, and its money is no other's by then.
  const [known, setKnown] = useState(found);
  if (found && found !== known) setKnown(found);
  const client = found ?? (known && known.id === id ? known : chosen.client);
  return (
    <Provider value={{ ...chosen, client }}>
      <AnalyticsContextProvider value={{ clientId: client?.id }}>
        <FeatureFlagsProvider organizationId={client?.id}>{children}</FeatureFlagsProvider>
      </AnalyticsContextProvider>
    </Provider>
  );
}

/** Knows which of the user's organizations the screens work in, and remembers it between launches. */
export function OrganizationProvider({ children }: { children: ReactNode }) {
  const { me } = useMe();
  const [chosenId, setChosenId] = useState<string>();
  const clients = me?.clientMemberships.map((membership) => membership.client) ?? [];
  // The record comes from the latest user, so the organization of someone who signed out never stays.
  const client = clients.find(({ id }) => id === chosenId) ?? null;

  const setClient = (id: string) => {
    if (!clients.some((client) => client.id === id)) return;
    setChosenId(id);
    keyValueStorage.set(storageKey, id).catch(() => {});
  };

  useEffect(() => {
    const [first] = clients;
    // What was chosen since counts, even where the phone had no room to store it.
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
