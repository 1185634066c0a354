import { Platform } from 'react-native';

/**
 * Headers for a request that must not arrive twice. If Android gets no response, it repeats a request by itself, unless
 * this header is set. Its value is the number of seconds that Android waits for the response. It gives up just before the
 * app's own `timeLimit`. `plugins/withHttpClient` reads the header and removes it from the request.
 */
export const sentOnce = (timeLimit: number): Record<string, string> =>
  Platform.OS === 'android' ? { 'X-Sent-Once': String(timeLimit / 1000 - 5) } : {};
