import type { Send } from '#/screen/changeRequests';
import { Facility_Invoices_GetInboundVendorInvoicesDocument } from './addInvoice.generated';
import type { InvoiceFile } from './InvoiceBanner';
import { UploadVendorInvoiceDocument } from './UploadInboundInvoiceScreen.generated';

/** Adds an uploaded file to a work order as the vendor's invoice. Another attempt doesn't add it twice. */
export const addInvoice = (send: Send, workOrderId: string, { key: invoiceFile, name, size }: InvoiceFile) =>
  send(
    UploadVendorInvoiceDocument,
    { input: { workOrderId, invoiceFile } },
    {
      // If the user picks the same file again, its upload has another key. So its name and size count.
      content: [workOrderId, name, size],
      async isAlreadySaved(ask) {
        const { workOrder } = await ask(Facility_Invoices_GetInboundVendorInvoicesDocument, { workOrderId });
        // The key that the upload returned is only the end of the stored key.
        const keys = workOrder?.inboundVendorInvoices.map((invoice) => invoice.invoiceFile?.key);
        return keys?.some((key) => key?.endsWith(invoiceFile)) ?? false;
      },
    },
  );
