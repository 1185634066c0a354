import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { fileIn } from './fileIn';

export type DownloadedFile = {
  /** Where the content lies on this device. */
  uri: string;
  name: string;
};

/** Stores what an address answers under a name in the app's downloads; fails unless the answer is good. */
export async function downloadFile(url: string, name: string, signal: AbortSignal): Promise<DownloadedFile> {
  const folder = new Directory(Paths.document, 'downloads');
  folder.create({ intermediates: true, idempotent: true });
  const file = await File.downloadFileAsync(url, fileIn(folder, name), { idempotent: true, signal });
  return { uri: file.uri, name };
}

/** Opens the share sheet. Closing it without sharing is no failure. */
export const shareDownload = ({ uri }: DownloadedFile, mimeType: string): Promise<void> =>
  shareAsync(uri, { mimeType });
