import { Platform } from 'react-native';

jest.unmock('#/platform/localFiles');

type Times = { creationTime: number; modificationTime: number };

// On Android, a photo that the user has received has no creation time, and its name isn't escaped.
const mockPhotos = [
  { uri: 'file:///DCIM/taken.jpg', creationTime: 2000, modificationTime: 2000 },
  { uri: 'file:///Download/Invoice #12, 50%.jpg', creationTime: 0, modificationTime: 3000 },
];

let mockAccess: 'all' | 'limited' | 'none' = 'all';
const mockOpen = jest.fn();

jest.mock('#/platform/appSettings', () => ({ openAppSettings: () => mockOpen('settings') }));
jest.mock('expo-media-library/legacy', () => ({
  getPermissionsAsync: async () => ({ granted: mockAccess !== 'none', accessPrivileges: mockAccess }),
  presentPermissionsPickerAsync: () => mockOpen('photos'),
  getAssetsAsync: async ({ sortBy }: { sortBy: keyof Times }) => ({
    assets: [...mockPhotos].sort((a, b) => b[sortBy] - a[sortBy]),
  }),
}));

test('on Android, the latest photo comes first even if the user received it, and its name is escaped', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { photoLibrary } = require('./photoLibrary') as typeof import('./photoLibrary');
  expect((await photoLibrary.readPage({ first: 50 })).uris).toEqual([
    'file:///Download/Invoice%20%2312%2C%2050%25.jpg',
    'file:///DCIM/taken.jpg',
  ]);
});

test.each([
  ['some', 'limited', 'photos'],
  ['no', 'none', 'settings'],
] as const)(
  'users who let the app see %s photos change this in the right place',
  async (_, access, place) => {
    mockAccess = access;
    const { photoLibrary } = require('./photoLibrary') as typeof import('./photoLibrary');
    await photoLibrary.changePermission();
    expect(mockOpen).toHaveBeenLastCalledWith(place);
  },
);
