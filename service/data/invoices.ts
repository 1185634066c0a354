import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { ClientInvoiceStatus, RuleBroken } from '../schema.generated';
import { getSampleKey } from '../storage';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** An invoice that the client got from the vendor directly. */
export type InboundVendorInvoice = {
  id: string;
  name: string;
  createdAt: string;
  invoiceFile: { key: string; url: string };
  workOrder: WorkOrder;
};

/** What the check of an invoice found, and whether that helped. */
export type RuleViolations = {
  id: string;
  violations: RuleBroken[];
  reason: string | null;
  feedback: { id: string; comment: string; isPositive: boolean } | null;
};

/** What the service bills to the organization. */
export type ClientInvoice = {
  id: string;
  code: string;
  issuedAt: string;
  total: string;
  status: ClientInvoiceStatus;
  /** The key under which the storage has the PDF. */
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
        /** What the vendor says to the flags. */
        reason?: string;
        daysAgo?: number;
      },
    ];

/** Neither paid nor on the way to be. */
export const isOpen = ({ status }: ClientInvoice): boolean =>
  status === 'UNPAID' || status === 'PARTIALLY_PAID';

export const hasOpenInvoices = ({ clientInvoices }: WorkOrder): boolean => clientInvoices.some(isOpen);

/** Somebody's approval of all that was billed by then. */
export type InvoicesApproval = { id: string; user: User; invoices: readonly ClientInvoice[] };

/** Whether all that is billed was approved, by this user or by anybody. An invoice may come after an approval. */
export const isApproved = ({ clientInvoices, clientInvoicesApprovals }: WorkOrder, user?: User): boolean =>
  clientInvoices.every((invoice) =>
    clientInvoicesApprovals.some(
      (approval) => approval.invoices.includes(invoice) && (!user || approval.user === user),
    ),
  );

/** The invoices of a work order, newest first: one, where nothing else is said and the work was billed. */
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
