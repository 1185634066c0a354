import { Linking } from 'react-native';

/**
 * Opens an address in the program that the device has for it, such as a browser or a map. Returns false if
 * there is none.
 * It doesn't ask the device beforehand, because the phone projects would then have to declare every type of
 * address.
 */
export const openLink = (url: string): Promise<boolean> =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );
