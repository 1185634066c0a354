import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { secureStorage } from '#/platform/secureStorage';
import { loadSession, storeSession } from './storedSession';

const session = { token: 't1', environment: 'staging', canImpersonate: true, impersonatedId: 'u9' } as const;
const stored = { userToken: 't1', ENVIRONMENT: 'staging', CAN_IMPERSONATE: 'true', IMPERSONATED_ID: 'u9' };

const store = (entries: Record<string, string>) =>
  Promise.all(Object.entries(entries).map(([key, value]) => secureStorage.set(key, value)));

const readStored = async () =>
  Object.fromEntries(
    await Promise.all(Object.keys(stored).map(async (key) => [key, await secureStorage.get(key)])),
  );

async function load() {
  const { session, settled } = await loadSession();
  await settled;
  return session;
}

const failOnce = (operation: unknown) =>
  (operation as jest.Mock).mockRejectedValueOnce(new Error('The keychain is locked.'));

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // The app has been used before.
  await AsyncStorage.setItem('defaultOrganization', 'c1');
});

test("a stored session is loaded again, and a removed one isn't", async () => {
  await storeSession(session);
  expect(await readStored()).toEqual(stored);
  expect(await load()).toEqual(session);

  await storeSession(null);
  expect(await load()).toBeNull();
});

test('missing values get safe defaults, but without a token there is no session', async () => {
  await store({ userToken: 't1', CAN_IMPERSONATE: 'TRUE' });
  expect(await load()).toEqual({
    token: 't1',
    environment: 'production',
    canImpersonate: false,
    impersonatedId: '',
  });

  await store({ userToken: '' });
  expect(await load()).toBeNull();
  expect(await readStored()).toMatchObject({ userToken: null, ENVIRONMENT: null });
});

test('a temporary failure of secure storage loses nothing', async () => {
  await store(stored);
  failOnce(SecureStore.getItemAsync);
  expect(await load()).toBeNull();
  expect(await load()).toEqual(session);
});

test("after a new installation the user is signed out, even if an iPhone's keychain still has the old session", async () => {
  await storeSession(session);
  failOnce(AsyncStorage.getItem);
  expect(await load()).toEqual(session);

  await AsyncStorage.clear();
  expect(await load()).toBeNull();
  expect(Object.values(await readStored())).toEqual([null, null, null, null]);

  await storeSession(session);
  expect(await load()).toEqual(session);
});

test('a session from an earlier version moves to secure storage, and its old copy stays until that has worked', async () => {
  await AsyncStorage.multiSet(Object.entries(stored));
  failOnce(SecureStore.setItemAsync);
  expect(await load()).toEqual(session);
  expect(await AsyncStorage.getItem('userToken')).toBe('t1');

  await secureStorage.remove('userToken');
  expect(await load()).toEqual(session);
  expect(await readStored()).toEqual(stored);
  expect(await AsyncStorage.getItem('userToken')).toBeNull();
});

test('entries from an earlier version are stored again in a way that a locked iPhone can read', async () => {
  const entries = Object.entries(stored);
  await Promise.all(entries.map(([key, value]) => SecureStore.setItemAsync(key, value)));
  const write = jest.mocked(SecureStore.setItemAsync).mockClear();
  expect(await load()).toEqual(session);
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };
  expect(write.mock.calls).toEqual(entries.map((entry) => [...entry, options]));
});
