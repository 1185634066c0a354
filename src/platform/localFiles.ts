import { File } from 'expo-file-system';

/** A file on the phone, as far as an upload needs it. */
export type LocalFile = {
  type: string;
  size: number;
  /** What a multipart form takes as this file's part. */
  formPart(name: string, type: string): Blob;
};

/** A path becomes an address whose name may hold "%", "#" and "?" of its own. */
const toUri = (path: string) =>
  path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path;

/** The photo library names its photos by identifiers; its files have other addresses. */
async function findInPhotoLibrary(identifier: string): Promise<string> {
  const { getAssetInfoAsync } =
    require('expo-media-library/legacy') as typeof import('expo-media-library/legacy');
  const asset = await getAssetInfoAsync(identifier.replace('ph://', ''));
  // The system adds notes of its own behind a "#".
  return (asset.localUri ?? asset.uri).replace(/#.*/, '');
}

/**
 * Some pickers hand over an escaped address and some a plain one, and a plain name may hold a "%" of
 * its own ("50% off.docx"). So the decoded path counts only where it names a file.
 */
function findFile(uri: string): File {
  const path = uri.replace('file://', '');
  try {
    const decoded = new File(toUri(decodeURIComponent(path)));
    if (decoded.exists) return decoded;
  } catch {
    // Not an escaped address.
  }
  return new File(toUri(path));
}

export async function openLocalFile(uri: string): Promise<LocalFile> {
  const file = findFile(uri.startsWith('ph://') ? await findInPhotoLibrary(uri) : uri);
  if (!file.exists) throw new Error(`There is no file at ${uri}`);
  return {
    type: file.type,
    size: file.size,
    formPart: (name, type) => ({ name, type, bytes: () => file.bytes() }) as unknown as Blob,
  };
}
