import { type Directory, File } from 'expo-file-system';

/**
 * Returns the file with this name in a folder. `new File(folder, name)` would leave characters such as "[" in
 * the address, which Android refuses.
 */
export const fileIn = (folder: Directory, name: string): File =>
  new File(`${folder.uri}/${encodeURIComponent(name)}`);
