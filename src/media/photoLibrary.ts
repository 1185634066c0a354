import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  addListener,
  type GranularPermission,
  getAssetsAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { openAppSettings } from '#/platform/appSettings';
import { toUri } from '#/platform/localFiles';

export type PhotoPage = {
  uris: string[];
  endCursor: string | undefined;
  hasNextPage: boolean;
  /** The app sees only some of the photos. */
  limited: boolean;
};

/** The library refused a read because the person refused the app. */
export class PhotoLibraryDenied extends Error {}

const isIOS = Platform.OS === 'ios';

/** On Android, photos that others have sent have no time of creation, and would come last. */
const newestFirst = isIOS ? 'creationTime' : 'modificationTime';

/** Android grants them one by one. */
const kinds: GranularPermission[] = ['photo', 'video'];

/** Android puts "file://" before the path and leaves the rest as it is: a "#" or "%" in a name would lead elsewhere. */
const toAddress = (uri: string): string => (isIOS ? uri : toUri(uri.replace('file://', '')));

/** iOS names its photos by identifiers, and keeps most of them in a format that others can't read. */
async function toFile(uri: string): Promise<string> {
  if (!uri.toLowerCase().startsWith('ph://')) return uri;
  try {
    const context = ImageManipulator.manipulate(uri);
    const image = await context.renderAsync();
    const file = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
    context.release();
    image.release();
    return file.uri;
  } catch {
    return uri;
  }
}

const isGranted = async (): Promise<boolean> => (await getPermissionsAsync(false, kinds)).granted;

/** The photos on this device. */
export const photoLibrary = {
  // iOS is asked by the first read: only that tells whether the library may be read.
  checkPermission: async (): Promise<boolean> => isIOS || (await isGranted()),
  // Someone who gave limited access would have to choose the photos anew with every request.
  requestPermission: async (): Promise<boolean> =>
    isIOS || (await isGranted()) || (await requestPermissionsAsync(false, kinds)).granted,

  /** Lets the person choose what the app may see. */
  changePermission: openAppSettings,

  async readPage({ first, after }: { first: number; after?: string }): Promise<PhotoPage> {
    const { granted, accessPrivileges } = await (isIOS
      ? requestPermissionsAsync()
      : getPermissionsAsync(false, kinds));
    if (!granted) throw new PhotoLibraryDenied('The photo library may not be read.');
    const page = await getAssetsAsync({ first, after, mediaType: 'photo', sortBy: newestFirst });
    return {
      uris: page.assets.map(({ uri }) => toAddress(uri)),
      endCursor: page.endCursor,
      hasNextPage: page.hasNextPage,
      limited: accessPrivileges === 'limited',
    };
  },

  /** The person changed which photos a limited access shows. */
  onSelectionChange(listener: () => void): () => void {
    if (!isIOS) return () => {};
    const subscription = addListener(() => listener());
    return () => subscription.remove();
  },

  /** Files that others can read, in the same order. */
  async toFiles(uris: readonly string[]): Promise<string[]> {
    const files: string[] = [];
    // One after another: a photo takes some 50 MB of memory while it is converted.
    for (const uri of uris) files.push(await toFile(uri));
    return files;
  },
};
