import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { AccountingDocument } from '#/components/icons/AccountingDocument';
import { format } from '#/strings/StringTable';
import { UploadInvoiceStrings as Strings } from '#/strings/UploadInvoiceStrings';

type Props = {
  visible: boolean;
  workOrder: { code: string } | null | undefined;
  loading?: boolean;
  onConfirm(): void;
  onDismiss(): void;
};

/** Asks the user to confirm an invoice that may belong to another work order. */
export const ConfirmInvoiceUploadBottomDrawer = ({
  visible,
  workOrder,
  loading,
  onConfirm,
  onDismiss,
}: Props) => (
  <BottomDrawerMessage
    visible={visible}
    onDismiss={onDismiss}
    Icon={AccountingDocument}
    iconColor="highlight"
    title={Strings.overrideWOCodeErrorTitle}
    description={format(Strings.overrideWOCodeErrorSubtitle, workOrder?.code ?? '')}
    loading={loading}
    primaryActionLabel={Strings.overrideWOCodeErrorOk}
    onPressPrimaryAction={onConfirm}
    secondaryActionLabel={Strings.overrideWOCodeErrorCancel}
    onPressSecondaryAction={onDismiss}
  />
);
