import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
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
export function shareDownload({ uri, name }: DownloadedFile, mimeType: string): Promise<void> {
  // Even if the name has an ending, `expo-sharing` would add that of the type on iPhones, as in "IMG_1.MOV.mov".
  const hasEnding = /\.\w*[a-z]\w*$/i.test(name);
  return shareAsync(uri, Platform.OS === 'ios' && hasEnding ? {} : { mimeType });
}
