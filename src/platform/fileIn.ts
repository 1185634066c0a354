import { type Directory, File } from 'expo-file-system';

/**
 * The file of that name in a folder. `new File(folder, name)` leaves characters in the address that Android refuses
 * there, such as "[".
 */
export const fileIn = (folder: Directory, name: string): File =>
  new File(`${folder.uri}/${encodeURIComponent(name)}`);
