import { parseISO } from 'date-fns/parseISO';
import { subDays } from 'date-fns/subDays';
import { Platform } from 'react-native';
import { keyValueStorage } from '#/platform/keyValueStorage';
import { type PermissionKind, permissions } from '#/platform/permissions';

type Callback = () => unknown;

/** For how many days a person is left alone after having been asked. */
const waitInDays: Record<PermissionKind, number> = { Notifications: 7, Camera: 0, PhotoLibrary: 0 };

const getLastRequestedAt = (kind: PermissionKind) => keyValueStorage.get(`permission_request_${kind}`);

async function remindLaterWaitHasElapsed(kind: PermissionKind): Promise<boolean> {
  try {
    const requestedAt = await getLastRequestedAt(kind);
    // An unreadable time never lies before the limit.
    return requestedAt === null || parseISO(requestedAt) < subDays(new Date(), waitInDays[kind]);
  } catch {
    return false;
  }
}

/** Decides what a request for a permission leads to. */
export const PermissionRequestHandler = {
  /** Answers at once where the permission is settled. False when the person has to be asked. */
  async handlePermission(kind: PermissionKind, onGrant: Callback, onDeny: Callback): Promise<boolean> {
    try {
      const status = await permissions[kind].check();
      if (status === 'denied') return !(await remindLaterWaitHasElapsed(kind));
      await (status === 'granted' || status === 'limited' ? onGrant() : onDeny());
    } catch {
      await onDeny();
    }
    return true;
  },

  /** Has the system ask, and passes the answer on. */
  async requestPermission(kind: PermissionKind, onGrant: Callback, onDeny: Callback): Promise<void> {
    try {
      const status = await permissions[kind].request();
      if (status === 'granted' || status === 'limited') await onGrant();
      else if (status === 'blocked' || (status === 'denied' && Platform.OS !== 'ios')) await onDeny();
    } catch {
      await onDeny();
    }
  },
};
