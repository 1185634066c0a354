import type { Permission, PermissionKind, PermissionStatus } from './permissions';

async function checkCamera(): Promise<PermissionStatus> {
  // Pages without a secure connection have no media devices.
  if (!navigator.mediaDevices) return 'unavailable';
  const { state } = await navigator.permissions.query({ name: 'camera' as PermissionName });
  return state === 'granted' ? 'granted' : state === 'denied' ? 'blocked' : 'denied';
}

const always = (status: PermissionStatus): Permission => ({
  check: async () => status,
  request: async () => status,
});

export const permissions: Record<PermissionKind, Permission> = {
  // A browser receives no push messages.
  Notifications: always('unavailable'),
  Camera: {
    check: checkCamera,
    async request() {
      try {
        const stream = await navigator.mediaDevices.getUserMedia({ video: true });
        for (const track of stream.getTracks()) track.stop();
        return 'granted';
      } catch (error) {
        if (error instanceof DOMException && error.name === 'NotAllowedError') return checkCamera();
        throw error;
      }
    },
  },
  // In a browser, users choose which photos a page can see.
  PhotoLibrary: always('granted'),
};
