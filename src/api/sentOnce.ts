import { Platform } from 'react-native';

/**
 * Headers for a request that must not arrive twice. Android sends again by itself what got no answer, except for what
 * bears this mark (`plugins/withSentOnce`), which doesn't leave the phone.
 */
export const sentOnce = (): Record<string, string> =>
  Platform.OS === 'android' ? { 'X-Sent-Once': 'true' } : {};
