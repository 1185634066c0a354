import { requireNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

// By default, the package shows messages that arrive while the app is open, even before somebody has signed in.
Notifications.setNotificationHandler(null);

export type PushPermission = 'granted' | 'denied' | 'undetermined';

export type TappedNotification = {
  title: string | null;
  body: string | null;
  data: Record<string, unknown>;
};

/**
 * Returns the data that the service sent with a message. On iOS, `data` lacks it, because it is next to
 * Apple's own fields in the payload.
 */
export function getData({ content, trigger }: Notifications.NotificationRequest): Record<string, unknown> {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return { ...payload, ...content.data };
}

const show = { shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: false };

const hide = { ...show, shouldShowBanner: false, shouldShowList: false, shouldPlaySound: false };

/** Push messages through the phone's own service: Apple's on iOS, Firebase on Android. */
export const pushNotifications = {
  getPermission: async (): Promise<PushPermission> => (await Notifications.getPermissionsAsync()).status,
  requestPermission: async (): Promise<boolean> => (await Notifications.requestPermissionsAsync()).granted,
  /**
   * Registers the phone and returns its push token. If Apple doesn't respond, another call registers the phone
   * again. The package's own function doesn't do that, but waits for the first response.
   */
  getDeviceToken: async (): Promise<string> =>
    requireNativeModule('ExpoPushTokenManager').getDevicePushTokenAsync(),

  /** Android shows notifications only in a channel. */
  async createDefaultChannel(): Promise<void> {
    if (Platform.OS !== 'android') return;
    const importance = Notifications.AndroidImportance.DEFAULT;
    await Notifications.setNotificationChannelAsync('default', { name: 'Default Channel', importance });
  },

  /** Shows notifications that arrive while the app is open. */
  showWhileOpen(): () => void {
    Notifications.setNotificationHandler({
      // Some messages contain only data, and have nothing to show.
      handleNotification: async ({ request: { content } }) => (content.title || content.body ? show : hide),
    });
    return () => Notifications.setNotificationHandler(null);
  },

  onTap(listener: (notification: TappedNotification) => void): () => void {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
      if (response.actionIdentifier !== Notifications.DEFAULT_ACTION_IDENTIFIER) return;
      const { request } = response.notification;
      const { title, body } = request.content;
      listener({ title, body, data: getData(request) });
    });
    return () => subscription.remove();
  },
};
