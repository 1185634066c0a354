import { Platform } from 'react-native';

/**
 * Headers for a request that must not arrive twice. If Android gets no response, it repeats a request by itself, unless
 * this header is set. `plugins/withHttpClient` reads the header and removes it from the request.
 */
export const sentOnce = (): Record<string, string> =>
  Platform.OS === 'android' ? { 'X-Sent-Once': 'true' } : {};
