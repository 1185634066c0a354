import { IconBanner } from '#/components/IconBanner';
import { AccountingDocument } from '#/components/icons/AccountingDocument';
import { DateHelper } from '#/formatting/DateHelper';
import { ShareHelper } from '#/media/ShareHelper';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import type { DownloadedFile } from '#/platform/downloads';
import { format } from '#/strings/StringTable';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

/** An uploaded invoice. */
export type InvoiceFile = { key: string; url: string; name: string; type: string };

type Props = {
  invoice: InvoiceFile;
  onRemove(): void;
};

/** Shows the name of an uploaded invoice. Pressing it opens the invoice, where the user can also remove it. */
export function InvoiceBanner({ invoice, onRemove }: Props) {
  const { showImage, showPDF, showPreviewUnavailable } = useUtilityScreens();
  const { url, name, type } = invoice;

  const removeAndClose = (close: () => void) => {
    onRemove();
    close();
  };

  const open = () => {
    if (type === 'application/pdf') {
      showPDF({ pdf: url, isPDF: true, onRemove: removeAndClose });
    } else if (type.startsWith('image/')) {
      // Some users upload a photo of the invoice.
      showImage({ image: url, onRemove });
    } else {
      const onShare = (file: DownloadedFile) => ShareHelper.shareFile(file, type);
      showPreviewUnavailable({ url, fileName: name, onShare, onRemove: removeAndClose });
    }
  };

  return (
    <IconBanner
      variant="positive"
      icon={AccountingDocument}
      trackingLabel="invoice"
      bannerTitle={name}
      bannerSubtitle={format(
        WorkOrderScreenStrings.inboundVendorInvoiceUploadedDate,
        DateHelper.getTodaysDate(),
      )}
      onPress={open}
    />
  );
}
