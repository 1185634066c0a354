import { type ReactNode, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { AnalyticsEventName } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { createGrowingPause } from '#/api/retries';
import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { AlarmBell } from '#/components/icons/AlarmBell';
import { isRefusedRequest } from '#/graphql/unanswered';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { useValueRef } from '#/hooks/useValueRef';
import { pushNotifications } from '#/platform/pushNotifications';
import { isRefusal } from '#/screen/changeRequests';
import { useSession } from '#/session/SessionProvider';
import { getBuildType } from '#/settings';
import { NotificationStrings } from '#/strings/NotificationStrings';
import { useNotification_UpdateDeviceMutation } from './NotificationProvider.generated';
import {
  getNotificationPath,
  getNotificationType,
  pushNotificationEventBuilder,
} from './pushNotificationEvent';

type Value = {
  /** Whether the app may show notifications; null until the phone has said. */
  authorized: boolean | null;
  deviceToken: string | null;
};

const [Provider, useNotification] = createRequiredContext<Value>('NotificationProvider is not mounted.');

export { useNotification };

type Props = {
  /** The kind of user for whom the phone is registered. */
  userType: string;
  authenticated: boolean;
  /** Shows the screen that a tapped message leads to. */
  onOpenPath(path: string): void;
  children: ReactNode;
};

const retryMs = 10_000;

/** Makes the phone reachable for the signed-in user, and tapped messages lead to their screens. */
export function NotificationProvider({ userType, authenticated, onOpenPath, children }: Props) {
  const [authorized, setAuthorized] = useState<boolean | null>(null);
  // Most people never see it.
  const [primer, setPrimer] = useState<'unneeded' | 'open' | 'closed'>('unneeded');
  const deviceToken = useDeviceToken(authorized === true);
  useRegistration(userType, deviceToken);
  useTaps(onOpenPath);

  useEffect(() => {
    pushNotifications.createDefaultChannel().catch(() => {});
  }, []);

  useEffect(() => {
    if (!authenticated) return;
    pushNotifications.getPermission().then(
      (permission) => {
        setAuthorized(permission === 'granted');
        const mayAsk = Platform.OS === 'android' ? permission !== 'granted' : permission === 'undetermined';
        if (mayAsk) setPrimer('open');
      },
      () => {},
    );
  }, [authenticated]);

  useEffect(() => (authorized ? pushNotifications.showWhileOpen() : undefined), [authorized]);

  const askForPermission = async () => {
    try {
      setAuthorized(await pushNotifications.requestPermission());
    } catch {
      setAuthorized(false);
    }
    setPrimer('closed');
  };

  return (
    <Provider value={{ authorized, deviceToken }}>
      {children}
      {primer !== 'unneeded' && (
        <BottomDrawerMessage
          visible={primer === 'open'}
          Icon={AlarmBell}
          iconColor="decorative2"
          title={NotificationStrings.primerTitle}
          description={NotificationStrings.primerDescription}
          primaryActionLabel={NotificationStrings.primerActionLabel}
          onPressPrimaryAction={askForPermission}
        />
      )}
    </Provider>
  );
}

/** The phone's push token. The push service may take its time, so it is asked again until it answers. */
function useDeviceToken(authorized: boolean): string | null {
  const [deviceToken, setDeviceToken] = useState<string | null>(null);

  useEffect(() => {
    if (!authorized || deviceToken) return;
    const ask = () => pushNotifications.getDeviceToken().then(setDeviceToken, () => {});
    ask();
    if (Platform.OS !== 'ios') return;
    const timer = setInterval(ask, retryMs);
    return () => clearInterval(timer);
  }, [authorized, deviceToken]);

  return deviceToken;
}

/**
 * Registers the phone once for each sign-in: the next user must not get the messages of the last one, nor
 * staff those of whom they act for.
 */
function useRegistration(userType: string, deviceToken: string | null) {
  const { session } = useSession();
  const token = session?.impersonatedId ? undefined : session?.token;
  const [updateDevice] = useNotification_UpdateDeviceMutation();

  useEffect(() => {
    if (!deviceToken || !token) return;
    const isAndroid = Platform.OS === 'android';
    const variables = {
      device: isAndroid ? 'android' : 'ios',
      deviceToken,
      pushNotificationService: isAndroid ? 'fcm' : undefined,
      pushUserType: userType,
      buildType: getBuildType(),
    };
    const pause = createGrowingPause();
    let timer: ReturnType<typeof setTimeout>;
    let isCurrent = true;
    const register = () =>
      updateDevice({ variables }).catch((error) => {
        // Until the service hears of it, the phone gets the last user's messages. A refusal is final.
        const isFinal = isRefusal(error) || isRefusedRequest(error);
        if (isCurrent && !isFinal) timer = setTimeout(register, pause.take());
      });
    void register();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [deviceToken, token, userType]);
}

function useTaps(onOpenPath: (path: string) => void) {
  const latest = useValueRef({ track: useTrack(), onOpenPath });

  useEffect(
    () =>
      pushNotifications.onTap(({ title, body, data }) => {
        const eventName = AnalyticsEventName.PUSH_NOTIFICATION_TAPPED;
        const info = { notification_type: getNotificationType(data), title, body };
        latest.current.track(eventName, pushNotificationEventBuilder(eventName, info));
        const path = getNotificationPath(data);
        if (path) latest.current.onOpenPath(path);
      }),
    [],
  );
}
