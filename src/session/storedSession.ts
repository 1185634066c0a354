import { Platform } from 'react-native';
import { keyValueStorage } from '#/platform/keyValueStorage';
import { secureStorage } from '#/platform/secureStorage';

export type Environment = 'local' | 'staging' | 'production' | 'demo' | 'sales';

/** A sign-in. It is replaced whole, never edited in place. */
export type Session = {
  token: string;
  environment: Environment;
  /** Staff of the service, who may act as a client user. */
  canImpersonate: boolean;
  /** The client user acted as; empty when there is none. */
  impersonatedId: string;
};

const keys = ['userToken', 'ENVIRONMENT', 'CAN_IMPERSONATE', 'IMPERSONATED_ID'] as const;

/** Plain storage goes with the app, an iPhone's keychain stays: either entry says that the app was in use before. */
const signsOfUse = ['HAS_SESSION', 'defaultOrganization'] as const;

type Storage = typeof secureStorage;
type Entries = (string | null)[];

class StorageReadError extends Error {}

const readEntries = (storage: Storage): Promise<Entries> =>
  Promise.all(
    keys.map((key) =>
      storage.get(key).catch((error) => {
        console.warn(`Error retrieving key ${key} from storage:`, error);
        throw new StorageReadError();
      }),
    ),
  );

function toSession([token, environment, canImpersonate, impersonatedId]: Entries): Session | null {
  const session = {
    token: token ?? '',
    environment: (environment ?? 'production') as Environment,
    canImpersonate: canImpersonate === 'true',
    impersonatedId: impersonatedId ?? '',
  };
  return session.token && session.environment ? session : null;
}

/** Whether the keychain's entries are from before the app was deleted. Where plain storage fails they count as ours. */
async function isNewInstallation(): Promise<boolean> {
  // Elsewhere nothing outlives the app.
  if (Platform.OS !== 'ios') return false;
  const signs = await Promise.all(signsOfUse.map(keyValueStorage.get)).catch(() => undefined);
  return signs?.every((sign) => sign === null) ?? false;
}

/** Removes the entries of a signed-out session, each on its own. */
async function removeEntries(storage: Storage): Promise<void> {
  for (const key of keys) {
    try {
      await storage.remove(key);
    } catch (error) {
      console.warn(`Error removing key ${key} from storage:`, error);
    }
  }
}

/** Answers whether every entry was written. */
async function writeEntries(session: Session): Promise<boolean> {
  const values = [
    session.token,
    session.environment,
    String(session.canImpersonate),
    session.impersonatedId,
  ] as const;
  await keyValueStorage.set(signsOfUse[0], 'true').catch(() => {});
  let complete = true;
  for (const [index, key] of keys.entries()) {
    try {
      await secureStorage.set(key, values[index]!);
    } catch (error) {
      complete = false;
      console.warn(`Error setting key ${key} to storage:`, error);
    }
  }
  return complete;
}

/** Keeps a sign-in for the next launch, or forgets it. Earlier versions kept it in plain storage. */
export async function storeSession(session: Session | null): Promise<void> {
  if (session) await writeEntries(session);
  else await removeEntries(secureStorage);
  await removeEntries(keyValueStorage);
}

/** Stores a loaded session in full; it leaves plain storage only once it is safe. */
async function settle(session: Session | null): Promise<void> {
  if (!session) await removeEntries(secureStorage);
  else if (await writeEntries(session)) await removeEntries(keyValueStorage);
}

type LoadedSession = {
  session: Session | null;
  /** Storage is in order; the app need not wait for it. */
  settled: Promise<void>;
};

/**
 * The session of the last launch. When storage can't be read there is none for this run, and what is
 * stored stays as it is: one passing failure must not sign the user out for good.
 */
export async function loadSession(): Promise<LoadedSession> {
  try {
    const [entries, isNew] = await Promise.all([readEntries(secureStorage), isNewInstallation()]);
    const isInSecureStorage = entries[0] !== null && !isNew;
    const session = toSession(isInSecureStorage ? entries : await readEntries(keyValueStorage));
    return { session, settled: settle(session) };
  } catch (error) {
    if (!(error instanceof StorageReadError)) {
      console.warn('Error loading authentication result from storage:', error);
    }
    return { session: null, settled: Promise.resolve() };
  }
}
