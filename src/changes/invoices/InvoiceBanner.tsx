import { IconBanner } from '#/components/IconBanner';
import { AccountingDocument } from '#/components/icons/AccountingDocument';
import { DateHelper } from '#/formatting/DateHelper';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { format } from '#/strings/StringTable';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

/** An uploaded invoice. */
export type InvoiceFile = { key: string; url: string; name: string; type: string; size: number };

type Props = {
  invoice: InvoiceFile;
  onRemove(): void;
};

/** Shows the name of an uploaded invoice. Pressing it opens the invoice, where the user can also remove it. */
export function InvoiceBanner({ invoice, onRemove }: Props) {
  const { showImage, showPDF } = useUtilityScreens();
  const open = () => {
    // Some users upload a photo of the invoice.
    if (invoice.type.startsWith('image/')) return showImage({ image: invoice.url, onRemove });
    showPDF({
      pdf: invoice.url,
      onRemove(close) {
        onRemove();
        close();
      },
    });
  };
  return (
    <IconBanner
      variant="positive"
      icon={AccountingDocument}
      trackingLabel="invoice"
      bannerTitle={invoice.name}
      bannerSubtitle={format(
        WorkOrderScreenStrings.inboundVendorInvoiceUploadedDate,
        DateHelper.getTodaysDate(),
      )}
      onPress={open}
    />
  );
}
