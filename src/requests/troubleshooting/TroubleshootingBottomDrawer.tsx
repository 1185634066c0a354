import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { TaskListQuestion } from '#/components/icons/TaskListQuestion';
import { TroubleshootingBottomDrawerStrings as Strings } from '#/strings/TroubleshootingBottomDrawerStrings';

type Props = {
  visible: boolean;
  loading: boolean;
  onDismiss(): void;
  onConfirm(): void;
};

/** Asks the user to confirm that the issue is fixed, because the work request is then discarded. */
export const TroubleshootingBottomDrawer = ({ visible, loading, onDismiss, onConfirm }: Props) => (
  <BottomDrawerMessage
    visible={visible}
    loading={loading}
    onDismiss={onDismiss}
    Icon={TaskListQuestion}
    iconColor="decorative1"
    title={Strings.title}
    description={Strings.description}
    primaryActionLabel={Strings.okButton}
    onPressPrimaryAction={onConfirm}
    secondaryActionLabel={Strings.cancelButton}
    onPressSecondaryAction={onDismiss}
  />
);
