import { Platform } from 'react-native';
import { keyValueStorage } from '#/platform/keyValueStorage';
import { secureStorage } from '#/platform/secureStorage';

export type Environment = 'local' | 'staging' | 'production' | 'demo' | 'sales';

/** A sign-in. To change it, replace the whole object. */
export type Session = {
  token: string;
  environment: Environment;
  /** Whether the user is staff of the service, who may act as a client's user. */
  canImpersonate: boolean;
  /** Id of the client's user as whom the staff member acts. Empty if there is none. */
  impersonatedId: string;
};

const keys = ['userToken', 'ENVIRONMENT', 'CAN_IMPERSONATE', 'IMPERSONATED_ID'] as const;

/**
 * Entries which show that the app was used before. Plain storage is deleted together with the app, but an
 * iPhone's keychain isn't.
 */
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

/**
 * Whether the keychain's entries come from an earlier installation. If plain storage can't be read, they
 * count as current.
 */
async function isNewInstallation(): Promise<boolean> {
  // On other systems, deleting the app also deletes its entries.
  if (Platform.OS !== 'ios') return false;
  const signs = await Promise.all(signsOfUse.map(keyValueStorage.get)).catch(() => undefined);
  return signs?.every((sign) => sign === null) ?? false;
}

/** Removes the entries of a session one by one, so that a failure doesn't stop the others. */
async function removeEntries(storage: Storage): Promise<void> {
  for (const key of keys) {
    try {
      await storage.remove(key);
    } catch (error) {
      console.warn(`Error removing key ${key} from storage:`, error);
    }
  }
}

/** Returns whether every entry was written. */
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

/**
 * Stores a session for the next launch, or removes it. Also removes the copy that earlier versions kept in
 * plain storage.
 */
export async function storeSession(session: Session | null): Promise<void> {
  if (session) await writeEntries(session);
  else await removeEntries(secureStorage);
  await removeEntries(keyValueStorage);
}

/** Stores a loaded session completely. Its copy in plain storage is removed only after that has worked. */
async function settle(session: Session | null): Promise<void> {
  if (!session) await removeEntries(secureStorage);
  else if (await writeEntries(session)) await removeEntries(keyValueStorage);
}

type LoadedSession = {
  session: Session | null;
  /** Resolves when the storage is in order. The app doesn't have to wait for it. */
  settled: Promise<void>;
};

/**
 * Loads the session of the last launch. If the storage can't be read, returns no session but keeps the stored
 * entries, because a temporary failure must not sign the user out permanently.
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
