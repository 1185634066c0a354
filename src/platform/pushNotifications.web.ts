import type { PushPermission, TappedNotification } from './pushNotifications';

/** A browser receives no push messages, so the app doesn't ask for permission. */
export const pushNotifications = {
  getPermission: async (): Promise<PushPermission> => 'denied',
  requestPermission: async () => false,
  getDeviceToken: (): Promise<string> => Promise.reject(new Error('A browser has no device token.')),
  createDefaultChannel: async () => {},
  showWhileOpen: () => () => {},
  onTap:
    (_listener: (notification: TappedNotification) => void): (() => void) =>
    () => {},
};
