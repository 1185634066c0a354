import { Directory, File, Paths, UploadType } from 'expo-file-system';
import { createUuid } from './createUuid';
import { fileIn } from './fileIn';
import { getStoredName } from './getStoredName';

/** How a file is sent: as the last part of a form, named "file". */
export type Upload = {
  /** The parts before it. */
  fields: Record<string, string>;
  /** What the form says of the file. */
  name: string;
  type: string;
  /** Hears of each piece that has left. */
  onProgress(): void;
  signal: AbortSignal;
};

/** What was answered, with whatever status. */
export type UploadReply = { status: number; type: string; body: string };

/** A file on the phone, as far as an upload needs it. */
export type LocalFile = {
  type: string;
  size: number;
  upload(url: string, upload: Upload): Promise<UploadReply>;
};

/** A path becomes an address whose name may hold "%", "#" and "?" of its own. */
export const toUri = (path: string) =>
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

/** Lends a copy of the file that bears this name, for as long as the work takes. */
async function withCopy<Result>(file: File, name: string, work: (copy: File) => Promise<Result>) {
  const folder = new Directory(Paths.cache, 'outgoing', createUuid());
  folder.create({ intermediates: true });
  try {
    const copy = fileIn(folder, name);
    await file.copy(copy);
    return await work(copy);
  } finally {
    try {
      folder.delete();
    } catch {
      // What is left in this place the system removes once it needs the room.
    }
  }
}

/** Sends the file from the disk: read into memory, a video would end the app. */
function uploadFile(file: File, url: string, { fields, name, type, ...upload }: Upload) {
  // The form gives the file the name that it has on the disk, and on iOS a quotation mark would end it there.
  const nameInForm = getStoredName(name.replaceAll('"', '%22'));
  return withCopy(file, nameInForm, async (copy): Promise<UploadReply> => {
    const task = copy.createUploadTask(url, {
      ...upload,
      uploadType: UploadType.MULTIPART,
      sessionType: 'foreground',
      parameters: fields,
      fieldName: 'file',
      mimeType: type,
    });
    const { status, headers, body } = await task.uploadAsync();
    // Android writes the names of headers in small letters.
    return { status, type: headers['Content-Type'] ?? headers['content-type'] ?? '', body };
  });
}

export async function openLocalFile(uri: string): Promise<LocalFile> {
  const file = findFile(uri.startsWith('ph://') ? await findInPhotoLibrary(uri) : uri);
  if (!file.exists) throw new Error(`There is no file at ${uri}`);
  return {
    type: file.type,
    size: file.size,
    upload: (url, upload) => uploadFile(file, url, upload),
  };
}
