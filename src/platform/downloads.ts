import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { fileIn } from './fileIn';

export type DownloadedFile = {
  /** Address of the content on this device. */
  uri: string;
  name: string;
};

/**
 * Saves the file at an address under this name, in the app's downloads. Fails if the response has an error
 * status.
 */
export async function downloadFile(url: string, name: string, signal: AbortSignal): Promise<DownloadedFile> {
  const folder = new Directory(Paths.document, 'downloads');
  folder.create({ intermediates: true, idempotent: true });
  const file = await File.downloadFileAsync(url, fileIn(folder, name), { idempotent: true, signal });
  return { uri: file.uri, name };
}

/** Opens the share sheet. Closing it without sharing isn't an error. */
export const shareDownload = ({ uri }: DownloadedFile, mimeType: string): Promise<void> =>
  shareAsync(uri, { mimeType });
