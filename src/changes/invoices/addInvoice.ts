import type { Send } from '#/screen/changeRequests';
import { Facility_Invoices_GetInboundVendorInvoicesDocument } from './addInvoice.generated';
import { UploadVendorInvoiceDocument } from './UploadInboundInvoiceScreen.generated';

/** Adds a stored file to a work order as the vendor's invoice: once, however often it is tried. */
export const addInvoice = (send: Send, workOrderId: string, invoiceFile: string) =>
  send(
    UploadVendorInvoiceDocument,
    { input: { workOrderId, invoiceFile } },
    {
      async isThere(ask) {
        const { workOrder } = await ask(Facility_Invoices_GetInboundVendorInvoicesDocument, { workOrderId });
        return (
          workOrder?.inboundVendorInvoices.some((invoice) => invoice.invoiceFile?.key === invoiceFile) ??
          false
        );
      },
    },
  );
