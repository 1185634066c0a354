import { alert } from '#/platform/alert';
import { openAppSettings } from '#/platform/appSettings';
import type { PermissionKind } from '#/platform/permissions';
import { PermissionRequiredStrings as Strings } from '#/strings/PermissionRequiredStrings';

function getTexts(kind: PermissionKind): [title: string, message: string] {
  switch (kind) {
    case 'Camera':
      return [Strings.cameraAccessRequired, Strings.cameraBody];
    case 'PhotoLibrary':
      return [Strings.libraryAccessRequired, Strings.libraryBody];
    default:
      return [Strings.fallbackTitle, Strings.fallbackBody];
  }
}

/** Tells the user that the app needs the permission, offers to open the settings, and calls `onClose`. */
export function defaultPermissionDeniedHandler(kind: PermissionKind, onClose: () => void): void {
  alert(...getTexts(kind), [
    { text: Strings.enableAccess, onPress: () => openAppSettings().then(onClose, () => {}) },
    { text: Strings.ok, onPress: onClose },
  ]);
}
