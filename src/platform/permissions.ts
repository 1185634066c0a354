import { Camera } from 'expo-camera';
import * as MediaLibrary from 'expo-media-library/legacy';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { alert } from './alert';

export type PermissionKind = 'Notifications' | 'Camera' | 'PhotoLibrary';

/** "denied" can be requested again, but "blocked" was refused permanently. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export type Permission = {
  check(): Promise<PermissionStatus>;
  /** Shows the system's own request, if the system still allows it. */
  request(): Promise<PermissionStatus>;
};

type Answer = {
  status: string;
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
};

function toStatus({ granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

/**
 * On Android, only a request shows whether a refusal is permanent. A permission that was given "only this
 * time" looks refused the next time.
 */
function toCheckedStatus(answer: Answer): PermissionStatus {
  const status = toStatus(answer);
  return status === 'blocked' && Platform.OS === 'android' ? 'denied' : status;
}

/**
 * Android expects a reason before an app asks again after a refusal. Resolves to whether the app should ask.
 */
async function explain(title: string, message: string, { status, canAskAgain }: Answer): Promise<boolean> {
  if (Platform.OS !== 'android' || status !== 'denied' || !canAskAgain) return true;
  return new Promise((resolve) => {
    alert(title, message, [
      { text: 'Ask me later', onPress: () => resolve(false) },
      { text: 'Block', onPress: () => resolve(false) },
      { text: 'Grant', onPress: () => resolve(true) },
    ]);
  });
}

type Question = { title: string; message: string; get(): Promise<Answer>; ask(): Promise<Answer> };

const explained = ({ title, message, get, ask }: Question): Permission => ({
  check: async () => toCheckedStatus(await get()),
  request: async () => ((await explain(title, message, await get())) ? toStatus(await ask()) : 'denied'),
});

export const permissions: Record<PermissionKind, Permission> = {
  Notifications: {
    check: async () => toCheckedStatus(await Notifications.getPermissionsAsync()),
    request: async () =>
      toStatus(
        await Notifications.requestPermissionsAsync({
          ios: { allowAlert: true, allowBadge: true, allowSound: true },
        }),
      ),
  },
  Camera: explained({
    title: 'Camera',
    message: 'Grant access to camera',
    get: Camera.getCameraPermissionsAsync,
    ask: Camera.requestCameraPermissionsAsync,
  }),
  // Android has separate permissions for photos and for videos.
  PhotoLibrary: explained({
    title: 'Photo Lib',
    message: 'Grant access to photo lib',
    get: () => MediaLibrary.getPermissionsAsync(false, ['photo', 'video']),
    ask: () => MediaLibrary.requestPermissionsAsync(false, ['photo', 'video']),
  }),
};
