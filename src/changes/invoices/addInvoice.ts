import type { Send } from '#/screen/changeRequests';
import { Facility_Invoices_GetInboundVendorInvoicesDocument } from './addInvoice.generated';
import type { InvoiceFile } from './InvoiceBanner';
import { UploadVendorInvoiceDocument } from './UploadInboundInvoiceScreen.generated';

/** Adds a stored file to a work order as the vendor's invoice: once, however often it is tried. */
export const addInvoice = (send: Send, workOrderId: string, { key: invoiceFile, name, size }: InvoiceFile) =>
  send(
    UploadVendorInvoiceDocument,
    { input: { workOrderId, invoiceFile } },
    {
      // Who picks it anew, after leaving, gives it another key.
      content: [workOrderId, name, size],
      async isAlreadySaved(ask) {
        const { workOrder } = await ask(Facility_Invoices_GetInboundVendorInvoicesDocument, { workOrderId });
        // What the upload was told is the end of the file's whole key.
        const keys = workOrder?.inboundVendorInvoices.map((invoice) => invoice.invoiceFile?.key);
        return keys?.some((key) => key?.endsWith(invoiceFile)) ?? false;
      },
    },
  );
