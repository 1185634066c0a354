import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { AccountingCoins } from '#/components/icons/AccountingCoins';
import { AccountingInvoice } from '#/components/icons/AccountingInvoice';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { alert } from '#/platform/alert';
import { useChange } from '#/screen/useChange';
import { ApproveInvoiceBottomDrawerStrings as ApproveStrings } from '#/strings/ApproveInvoiceBottomDrawerStrings';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { PaymentConfirmationBottomDrawerStrings as PayStrings } from '#/strings/PaymentConfirmationBottomDrawerStrings';
import { format } from '#/strings/StringTable';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';
import {
  ApproveWorkOrderDocument,
  Facility_ClientInvoicesScreen_ChargePaymentMethodDocument,
} from './ClientInvoicesScreen.generated';
import { getOpenTotal } from './invoices';

type Shared = {
  visible: boolean;
  onDismiss(): void;
  /** What was to be decided has to be read again. */
  onError(): void;
};

type ApprovalProps = Shared & { workOrderId: string; hasMultipleInvoices: boolean; onApprove(): void };

export function ApprovalConfirmationBottomDrawer({
  visible,
  workOrderId,
  hasMultipleInvoices,
  onDismiss,
  onApprove,
  onError,
}: ApprovalProps) {
  const { run, isBusy } = useChange();
  const choose = (singular: string, plural: string) => (hasMultipleInvoices ? plural : singular);

  const approve = async () => {
    const isApproved = await run((send) => send(ApproveWorkOrderDocument, { arguments: { workOrderId } }), {
      success: format(
        ApproveStrings.invoiceApproveSuccessMessage,
        choose(ApproveStrings.invoice, ApproveStrings.invoice_plural),
      ),
      failure: ExceptionStrings.genericActionError,
      onFailure: onError,
    });
    if (isApproved) onApprove();
  };

  return (
    <BottomDrawerMessage
      visible={visible}
      onDismiss={onDismiss}
      Icon={AccountingInvoice}
      iconColor="decorative3"
      title={choose(ApproveStrings.title, ApproveStrings.title_plural)}
      description={choose(ApproveStrings.description, ApproveStrings.description_plural)}
      loading={isBusy}
      primaryActionLabel={choose(ApproveStrings.confirmButton, ApproveStrings.confirmButton_plural)}
      onPressPrimaryAction={approve}
      secondaryActionLabel={ApproveStrings.cancelButton}
      onPressSecondaryAction={onDismiss}
    />
  );
}

type PaymentProps = Shared & {
  workOrder: { invoiceSets: readonly { id: string }[] };
  invoices: readonly { status: string; total: string | null }[];
  onConfirm(): void;
};

/** The messages of a refusal, field by field; nothing where the service says none. */
function getFieldMessages(error: unknown): string {
  if (!CombinedGraphQLErrors.is(error)) return '';
  return error.errors
    .filter(({ extensions }) => extensions?.code === 'ValidationError')
    .flatMap(({ extensions }) => Object.values((extensions?.fields ?? {}) as Record<string, string>))
    .join(' ');
}

export function PaymentConfirmationBottomDrawer({
  visible,
  workOrder,
  invoices,
  onDismiss,
  onConfirm,
  onError,
}: PaymentProps) {
  const { run, isBusy } = useChange();
  const formatCurrency = useCurrencyFormatter();

  const pay = async () => {
    const invoiceSetIds = workOrder.invoiceSets.map(({ id }) => id);
    const isPaid = await run(
      (send) => send(Facility_ClientInvoicesScreen_ChargePaymentMethodDocument, { input: { invoiceSetIds } }),
      {
        refetch: [FetchWorkOrderDetailsDataDocument],
        success: PayStrings.initiatedMessage,
        onFailure: (error) => {
          const messages = getFieldMessages(error);
          alert(messages || ExceptionStrings.genericActionError);
          // Only after a refusal that says why is it sure that no money is on its way.
          if (!messages) onError();
        },
      },
    );
    if (isPaid) onConfirm();
  };

  return (
    <BottomDrawerMessage
      visible={visible}
      onDismiss={onDismiss}
      Icon={AccountingCoins}
      iconColor="decorative4"
      title={PayStrings.title}
      description={format(PayStrings.description, formatCurrency(getOpenTotal(invoices)))}
      loading={isBusy}
      primaryActionColor="success"
      primaryActionLabel={PayStrings.confirmInitiationButton}
      onPressPrimaryAction={pay}
      secondaryActionLabel={PayStrings.cancelButton}
      onPressSecondaryAction={onDismiss}
    />
  );
}
