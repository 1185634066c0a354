import AsyncStorage from '@react-native-async-storage/async-storage';
import { configure } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { chance } from '#/api/retries';
import { silenceExpectedWarnings } from '#/navigation/silenceExpectedWarnings';
import { useService } from './service';

// A test can press what it finds at once, as nobody can on a phone. So it finds nothing until React is at rest: before
// its effects have run, a navigator loses where it was sent to.
jest.mock('@testing-library/react-native/build/flush-micro-tasks', () => {
  const { unstable_scheduleCallback: schedule, unstable_IdlePriority: whenIdle } = require('scheduler');
  return { flushMicroTasks: () => new Promise((resolve) => schedule(whenIdle, resolve)) };
});

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

jest.mock('react-native-teleport', () => require('react-native-teleport/jest'));

jest.mock('react-native-maps', () => ({ __esModule: true, default: 'MapView', Marker: 'Marker' }));

jest.mock('react-native-pdf', () => ({ __esModule: true, default: 'Pdf' }));

jest.mock('expo-crypto', () => ({ randomUUID: require('node:crypto').randomUUID }));

jest.mock('#/platform/localFiles', () => require('./localFiles'));

const mockSecureEntries = new Map<string, string>();
const mockSecureKey = (key: string, { keychainService = '' } = {}) => `${keychainService}:${key}`;

jest.mock('expo-secure-store', () => ({
  getItemAsync: jest.fn(
    async (key: string, options?: object) => mockSecureEntries.get(mockSecureKey(key, options)) ?? null,
  ),
  setItemAsync: jest.fn(
    async (key: string, value: string, options?: object) =>
      void mockSecureEntries.set(mockSecureKey(key, options), value),
  ),
  deleteItemAsync: jest.fn(
    async (key: string, options?: object) => void mockSecureEntries.delete(mockSecureKey(key, options)),
  ),
}));

jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: require('../../app.config').default },
}));

// The tests stand for a build of our own. Expo looks for Expo Go once, when it is loaded.
jest.mock('expo', () => {
  delete require('expo-modules-core').NativeModulesProxy.ExpoGo;
  return jest.requireActual('expo');
});

// What moves is at its end at once.
Object.defineProperty(Platform, 'isDisableAnimations', { value: true });

// A whole screen takes its time on a busy machine.
configure({ asyncUtilTimeout: 10_000 });

// What gets no answer is asked for again after pauses of a known length.
chance.getFactor = () => 1;

// The logging variants of the outside services write here.
console.debug = () => {};
silenceExpectedWarnings();

// The phones' engine has none.
Reflect.deleteProperty(globalThis, 'crypto');

beforeEach(async () => {
  // The service answers in its own time, as it does in the app: tests wait for what they look for.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  mockSecureEntries.clear();
  await AsyncStorage.clear();
  useService();
});

afterEach(() => jest.restoreAllMocks());
