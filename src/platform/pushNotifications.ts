import { requireNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

export type PushPermission = 'granted' | 'denied' | 'undetermined';

export type TappedNotification = {
  title: string | null;
  body: string | null;
  data: Record<string, unknown>;
};

/** The service's own fields. On iOS they lie beside Apple's in the payload, and `data` doesn't have them. */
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
   * Registers the phone and answers the token under which it can be reached. The package's own function would
   * answer every later call with the first one's failure.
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
      // Some messages only carry data.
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
