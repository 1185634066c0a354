import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { ClientInvoiceStatus, RuleBroken } from '../schema.generated';
import { getSampleKey } from '../storage';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** An invoice that the client received directly from the vendor. */
export type InboundVendorInvoice = {
  id: string;
  name: string;
  createdAt: string;
  invoiceFile: { key: string; url: string };
  workOrder: WorkOrder;
};

/** Problems that the automatic check of an invoice found, and a user's feedback about them. */
export type RuleViolations = {
  id: string;
  violations: RuleBroken[];
  reason: string | null;
  feedback: { id: string; comment: string; isPositive: boolean } | null;
};

/** An invoice from the service to the organization. */
export type ClientInvoice = {
  id: string;
  code: string;
  issuedAt: string;
  total: string;
  status: ClientInvoiceStatus;
  /** Key of the PDF in the storage. */
  file: string;
  recordOfWork: { id: string; clientRuleViolation: RuleViolations | null };
  workOrder: WorkOrder;
};

export type InvoiceSample =
  | string
  | [
      total: string,
      details: {
        isPaid?: true;
        flags?: RuleBroken[];
        /** The vendor's explanation of the flags. */
        reason?: string;
        daysAgo?: number;
      },
    ];

/** Whether the invoice still has to be paid, in full or in part. */
export const isOpen = ({ status }: ClientInvoice): boolean =>
  status === 'UNPAID' || status === 'PARTIALLY_PAID';

export const hasOpenInvoices = ({ clientInvoices }: WorkOrder): boolean => clientInvoices.some(isOpen);

/** A user's approval of the invoices that the work order had at that time. */
export type InvoicesApproval = { id: string; user: User; invoices: readonly ClientInvoice[] };

/**
 * Whether this user, or anybody if `user` is missing, has approved every invoice. An invoice that arrives
 * later needs a new approval.
 */
export const isApproved = ({ clientInvoices, clientInvoicesApprovals }: WorkOrder, user?: User): boolean =>
  clientInvoices.every((invoice) =>
    clientInvoicesApprovals.some(
      (approval) => approval.invoices.includes(invoice) && (!user || approval.user === user),
    ),
  );

/**
 * Returns the invoices of a work order, newest first. Billed work has one invoice, unless the sample names
 * others.
 */
export function createClientInvoices({ key, age, details }: Source, workOrder: WorkOrder): ClientInvoice[] {
  const { status } = workOrder;
  const isDue = status === 'WAITING_FOR_FM_APPROVAL' || status === 'AWAITING_PAYMENT';
  const samples =
    details.invoices ?? (isDue || status === 'CLOSED' ? [`${120 + ((key * 37) % 360)}.50`] : []);
  return samples.map((sample, index) => {
    const [total, { isPaid = false, flags, reason = null, ...given }] =
      typeof sample === 'string' ? [sample, {}] : sample;
    const number = key * 10 + index;
    return {
      id: globalId('ClientInvoice', number),
      code: `C${key}-${samples.length - index}`,
      issuedAt: daysAgo(given.daysAgo ?? (age * (index + 1)) / (2 * samples.length + 1)),
      total,
      status: isDue && !isPaid ? 'UNPAID' : 'PAID',
      file: getSampleKey('invoice.pdf'),
      recordOfWork: {
        id: globalId('RecordOfWork', number),
        clientRuleViolation: flags
          ? { id: globalId('RuleViolations', number), violations: flags, reason, feedback: null }
          : null,
      },
      workOrder,
    };
  });
}
