import { Linking } from 'react-native';

/**
 * Opens an address in the program that the device has for it: a browser, the dialler, a map.
 * False when there is none. Asking the device beforehand would need every kind of address declared in the
 * phone projects; trying tells the same.
 */
export const openLink = (url: string): Promise<boolean> =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );
