import { Platform } from 'react-native';

type Times = { creationTime: number; modificationTime: number };

// Android knows no time of creation for a photo that somebody has sent.
const mockPhotos = [
  { uri: 'taken', creationTime: 2000, modificationTime: 2000 },
  { uri: 'sent', creationTime: 0, modificationTime: 3000 },
];

jest.mock('expo-media-library/legacy', () => ({
  getPermissionsAsync: async () => ({ granted: true }),
  getAssetsAsync: async ({ sortBy }: { sortBy: keyof Times }) => ({
    assets: [...mockPhotos].sort((a, b) => b[sortBy] - a[sortBy]),
  }),
}));

test('on Android the latest photo comes first, whoever took it', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { photoLibrary } = require('./photoLibrary') as typeof import('./photoLibrary');
  expect((await photoLibrary.readPage({ first: 50 })).uris).toEqual(['sent', 'taken']);
});
