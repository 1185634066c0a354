import { Platform } from 'react-native';
import { settings } from '#/settings';
import { loggingMessaging, type Messaging } from './loggingMessaging';

function createIntercomMessaging({ appId, ios, android }: typeof settings.messagingKeys): Messaging {
  const { default: Intercom } =
    require('@intercom/intercom-react-native') as typeof import('@intercom/intercom-react-native');
  // An invalid key throws an error. The app starts anyway, and `logIn` rejects with this error.
  const start = async () => Intercom.initialize(Platform.OS === 'ios' ? ios : android, appId);
  const started = start();
  started.catch(() => {});
  return {
    async logIn(user) {
      await started;
      // The last user stays logged in across launches. Until they are logged out, Android refuses every login.
      const { userId } = await Intercom.fetchLoggedInUserAttributes();
      if (userId === user.userId) {
        await Intercom.updateUser({ ...user, phone: user.phone ?? '' });
        return;
      }
      if (userId) await Intercom.logout();
      await Intercom.loginUserWithUserAttributes(user);
    },
    async logOut() {
      await started;
      await Intercom.logout();
    },
    async sendPushToken(token) {
      await started;
      await Intercom.sendTokenToIntercom(token);
    },
  };
}

/** In-app messaging. */
export const messaging = settings.messagingKeys.appId
  ? createIntercomMessaging(settings.messagingKeys)
  : loggingMessaging;
