import { Directory, File, Paths, UploadType } from 'expo-file-system';
import { createUuid } from './createUuid';
import { fileIn } from './fileIn';
import { getStoredName } from './getStoredName';

/** A form that uploads a file. The file is the last part, with the name "file". */
export type Upload = {
  /** The parts before the file. */
  fields: Record<string, string>;
  /** The file's name in the form. */
  name: string;
  type: string;
  /** Called each time that another part of the file has been sent. */
  onProgress(): void;
  signal: AbortSignal;
};

/** The response, whatever its status is. */
export type UploadReply = { status: number; type: string; body: string };

/** A file on the phone, with everything that an upload needs. */
export type LocalFile = {
  type: string;
  size: number;
  upload(url: string, upload: Upload): Promise<UploadReply>;
};

/** Turns a path into an address. The file's name may contain "%", "#" and "?". */
export const toUri = (path: string) =>
  path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path;

/** Returns the address of a photo's file. The photo library only gives identifiers. */
async function findInPhotoLibrary(identifier: string): Promise<string> {
  const { getAssetInfoAsync } =
    require('expo-media-library/legacy') as typeof import('expo-media-library/legacy');
  const asset = await getAssetInfoAsync(identifier.replace('ph://', ''));
  // The system adds its own notes after a "#".
  return (asset.localUri ?? asset.uri).replace(/#.*/, '');
}

/**
 * Some pickers return an encoded address, and others a plain one. A plain name can contain a "%" too ("50%
 * off.docx"), so the decoded path is used only if the file exists.
 */
function findFile(uri: string): File {
  const path = uri.replace('file://', '');
  try {
    const decoded = new File(toUri(decodeURIComponent(path)));
    if (decoded.exists) return decoded;
  } catch {
    // The address isn't encoded.
  }
  return new File(toUri(path));
}

/** Runs `work` with a temporary copy of the file that has this name. */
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
      // The system deletes the files in this folder when it needs space.
    }
  }
}

/** Uploads the file directly from the disk, because a video would not fit into the memory. */
function uploadFile(file: File, url: string, { fields, name, type, ...upload }: Upload) {
  // The file's name in the form is its name on the disk. On iOS, a quotation mark would end it early.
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
    // Android writes the names of headers in lower case.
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
