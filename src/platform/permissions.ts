import { Camera } from 'expo-camera';
import * as MediaLibrary from 'expo-media-library/legacy';
import * as Notifications from 'expo-notifications';
import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';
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
 * On Android, only a request shows whether a refusal is still permanent, because the user may have changed it in
 * the phone's settings.
 */
function toCheckedStatus(answer: Answer): PermissionStatus {
  const status = toStatus(answer);
  return status === 'blocked' && Platform.OS === 'android' ? 'denied' : status;
}

interface AndroidPermissions extends TurboModule {
  shouldShowRequestPermissionRationale(permission: string): Promise<boolean>;
}

/**
 * Android expects a reason before an app asks again after a refusal, but not if the user allowed something "only
 * this time". Resolves to whether the app should ask.
 */
async function explain({ title, message, androidName }: Question): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const system = TurboModuleRegistry.getEnforcing<AndroidPermissions>('PermissionsAndroid');
  if (!(await system.shouldShowRequestPermissionRationale(androidName))) return true;
  return new Promise((resolve) => {
    alert(title, message, [
      { text: 'Ask me later', onPress: () => resolve(false) },
      { text: 'Block', onPress: () => resolve(false) },
      { text: 'Grant', onPress: () => resolve(true) },
    ]);
  });
}

type Question = {
  title: string;
  message: string;
  androidName: string;
  get(): Promise<Answer>;
  ask(): Promise<Answer>;
};

const explained = (question: Question): Permission => ({
  check: async () => toCheckedStatus(await question.get()),
  request: async () => ((await explain(question)) ? toStatus(await question.ask()) : 'denied'),
});

const photosOnAndroid = Number(Platform.Version) < 33 ? 'READ_EXTERNAL_STORAGE' : 'READ_MEDIA_IMAGES';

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
    androidName: 'android.permission.CAMERA',
    get: Camera.getCameraPermissionsAsync,
    ask: Camera.requestCameraPermissionsAsync,
  }),
  // Android has separate permissions for photos and for videos.
  PhotoLibrary: explained({
    title: 'Photo Lib',
    message: 'Grant access to photo lib',
    androidName: `android.permission.${photosOnAndroid}`,
    get: () => MediaLibrary.getPermissionsAsync(false, ['photo', 'video']),
    ask: () => MediaLibrary.requestPermissionsAsync(false, ['photo', 'video']),
  }),
};
