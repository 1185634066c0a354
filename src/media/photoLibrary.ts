import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { addListener, getAssetInfoAsync, getAssetsAsync } from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { openAppSettings } from '#/platform/appSettings';
import { permissions } from '#/platform/permissions';

export type PhotoPage = {
  uris: string[];
  endCursor: string | undefined;
  hasNextPage: boolean;
  /** The app sees only some of the photos. */
  limited: boolean;
};

/** The library refused a read because the person refused the app. */
export class PhotoLibraryDenied extends Error {}

const isGranted = (status: string) => status === 'granted' || status === 'limited';

/** The photos on this device. */
export const photoLibrary = {
  // iOS is asked by the first read: only that tells whether the library may be read.
  checkPermission: async (): Promise<boolean> =>
    Platform.OS === 'ios' || isGranted(await permissions.PhotoLibrary.check()),
  requestPermission: async (): Promise<boolean> =>
    Platform.OS === 'ios' || isGranted(await permissions.PhotoLibrary.request()),

  /** Lets the person choose what the app may see. */
  changePermission: openAppSettings,

  async readPage({ first, after }: { first: number; after?: string }): Promise<PhotoPage> {
    const { check, request } = permissions.PhotoLibrary;
    const status = await (Platform.OS === 'ios' ? request() : check());
    if (!isGranted(status)) throw new PhotoLibraryDenied('The photo library may not be read.');
    const page = await getAssetsAsync({ first, after, mediaType: 'photo', sortBy: 'creationTime' });
    return {
      uris: page.assets.map(({ uri }) => uri),
      endCursor: page.endCursor,
      hasNextPage: page.hasNextPage,
      limited: status === 'limited',
    };
  },

  /** The person changed which photos a limited access shows. */
  onSelectionChange(listener: () => void): () => void {
    if (Platform.OS !== 'ios') return () => {};
    const subscription = addListener(({ hasIncrementalChanges }) => {
      if (!hasIncrementalChanges) listener();
    });
    return () => subscription.remove();
  },

  /** A file that others can read: iOS names its photos by identifiers and keeps many of them as HEIF. */
  async toFile(uri: string): Promise<string> {
    if (!uri.toLowerCase().startsWith('ph://')) return uri;
    try {
      const { localUri } = await getAssetInfoAsync(uri.slice('ph://'.length));
      if (!localUri || !/\.hei[cf]\b/i.test(localUri)) return localUri ?? uri;
      const image = await ImageManipulator.manipulate(uri).renderAsync();
      return (await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
    } catch {
      return uri;
    }
  },
};
