import { Platform } from 'react-native';
import { settings } from '#/settings';
import { loggingMessaging, type Messaging } from './loggingMessaging';

function createIntercomMessaging({ appId, ios, android }: typeof settings.messagingKeys): Messaging {
  const { default: Intercom } =
    require('@intercom/intercom-react-native') as typeof import('@intercom/intercom-react-native');
  const started = Intercom.initialize(Platform.OS === 'ios' ? ios : android, appId);
  return {
    async logIn(user) {
      await started;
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
