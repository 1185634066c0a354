import { getDocumentAsync } from 'expo-document-picker';
import type { PhotoPage } from './photoLibrary';

export class PhotoLibraryDenied extends Error {}

/** The image files that the user has picked since the page was loaded. */
const uris: string[] = [];
const listeners = new Set<() => void>();

async function pickFiles(): Promise<void> {
  // Browsers open the picker only right after a click. Otherwise, `getDocumentAsync` would never return.
  if (!navigator.userActivation.isActive) return;
  const { assets } = await getDocumentAsync({ type: 'image/*', multiple: true, base64: false });
  if (!assets) return;
  uris.push(...assets.map(({ uri }) => uri));
  for (const listener of listeners) listener();
}

/** Browsers have no photo library. So this contains the files that the user picks. */
export const photoLibrary = {
  checkPermission: async () => uris.length > 0,
  async requestPermission(): Promise<boolean> {
    if (uris.length === 0) await pickFiles();
    return uris.length > 0;
  },
  changePermission: pickFiles,
  async readPage({ first, after = '0' }: { first: number; after?: string }): Promise<PhotoPage> {
    const end = Number(after) + first;
    return {
      uris: uris.slice(Number(after), end),
      endCursor: String(end),
      hasNextPage: end < uris.length,
      limited: true,
    };
  },
  onSelectionChange(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  toFiles: async (uris: readonly string[]) => [...uris],
};
