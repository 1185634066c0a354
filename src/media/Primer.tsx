import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { AlarmBell } from '#/components/icons/AlarmBell';
import { Camera1 } from '#/components/icons/Camera1';
import { PictureStackLandscape } from '#/components/icons/PictureStackLandscape';
import type { PermissionKind } from '#/platform/permissions';
import { CameraPrimerStrings } from '#/strings/CameraPrimerStrings';
import { NotificationPrimerStrings } from '#/strings/NotificationPrimerStrings';
import { PermissionPrimerStrings } from '#/strings/PermissionPrimerStrings';
import { PhotoLibraryPrimerStrings } from '#/strings/PhotoLibraryPrimerStrings';

type Props = {
  visible: boolean;
  permission: PermissionKind;
  onAllow(): void;
  hideModal(): void;
};

const reasons = {
  Notifications: { Icon: AlarmBell, strings: NotificationPrimerStrings },
  Camera: { Icon: Camera1, strings: CameraPrimerStrings },
  PhotoLibrary: { Icon: PictureStackLandscape, strings: PhotoLibraryPrimerStrings },
};

/** Explains why the app needs a permission, before the system asks for it. */
export function Primer({ visible, permission, onAllow, hideModal }: Props) {
  const { Icon, strings } = reasons[permission];
  return (
    <BottomDrawerMessage
      visible={visible}
      Icon={Icon}
      iconColor="decorative2"
      title={strings.title}
      description={strings.description}
      primaryActionLabel={PermissionPrimerStrings.continue}
      onPressPrimaryAction={onAllow}
      onDismiss={hideModal}
    />
  );
}
