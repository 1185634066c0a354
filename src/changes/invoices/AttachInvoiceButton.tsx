import { useApolloClient } from '@apollo/client/react';
import { useApi } from '#/api/ApiProvider';
import { Button } from '#/components/Button';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { useToast } from '#/components/feedback/ToastProvider';
import { Add } from '#/components/icons/Add';
import { PressableOpacity } from '#/components/PressableOpacity';
import { Typography } from '#/components/Typography';
import { pickFile } from '#/media/pickFile';
import { useChange } from '#/screen/useChange';
import { UploadInvoiceStrings as Strings } from '#/strings/UploadInvoiceStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { GetInboundVendorInvoiceValidationDocument } from './AttachInvoiceButton.generated';

/** An invoice in the service's storage. */
export type InvoiceFile = { key: string; url: string; name: string; type: string };

type Props = {
  /** The work order that the invoice has to belong to, where there is one. */
  workOrderId?: string;
  /** `isDoubtful`: it may belong to another work order, so the user has to confirm it. */
  onSelectFile(file: InvoiceFile, isDoubtful: boolean): void;
  /** Whether an invoice is being picked, stored or checked. */
  onChangeLoading?(isLoading: boolean): void;
  outlinedButton?: boolean;
  /** The picked invoice is being used. */
  isBusy?: boolean;
};

/** Picks an invoice, stores it, and has the service check that it belongs to the work order. */
export function AttachInvoiceButton({
  workOrderId,
  onSelectFile,
  onChangeLoading,
  outlinedButton = false,
  isBusy: isUsed = false,
}: Props) {
  const apolloClient = useApolloClient();
  const { client } = useApi();
  const { showToast } = useToast();
  const { run, isBusy: isAttaching } = useChange();
  const isBusy = isAttaching || isUsed;

  const attach = () =>
    run(async () => {
      onChangeLoading?.(true);
      await pickAndCheck().finally(() => onChangeLoading?.(false));
    });

  const pickAndCheck = async () => {
    const picked = await pickFile();
    if (!picked) return;
    const { key, url, fileType } = await client.uploadPDF(picked.uri);
    const file = { key, url, name: picked.name, type: fileType };
    if (!workOrderId) return onSelectFile(file, false);

    const { data } = await apolloClient.query({
      query: GetInboundVendorInvoiceValidationDocument,
      variables: { workOrderId, invoiceFile: key },
      fetchPolicy: 'network-only',
      errorPolicy: 'none',
    });
    const doubt = data?.inboundVendorInvoiceValidation?.validationResult;
    if (doubt && !doubt.canOverride) {
      return showToast(Strings.unresolvableValdiationError, { variant: 'critical' });
    }
    onSelectFile(file, Boolean(doubt));
  };

  if (!outlinedButton) return <AttachButton title={Strings.uploadInvoice} isBusy={isBusy} onPress={attach} />;
  return (
    <Button kind="outlined" width="small" loading={isBusy} showLoadingSpinner onPress={attach}>
      {Strings.uploadInvoice}
    </Button>
  );
}

type AttachButtonProps = { title: string; isBusy?: boolean; onPress(): void };

/** A dashed place for something that is to be added. */
export function AttachButton({ title, isBusy = false, onPress }: AttachButtonProps) {
  const { border } = useTheme().palette;
  return (
    <PressableOpacity
      onPress={onPress}
      disabled={isBusy}
      accessibilityLabel={title}
      style={{
        minHeight: 60,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 8,
        borderWidth: 1,
        borderStyle: 'dashed',
        borderRadius: 8,
        borderColor: border.default,
      }}
    >
      {isBusy ? (
        <LoadingSpinner />
      ) : (
        <>
          <Add size={16} color="subdued" />
          <Typography role="body" color="subdued">
            {title}
          </Typography>
        </>
      )}
    </PressableOpacity>
  );
}
