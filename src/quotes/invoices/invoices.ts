import { Decimal } from 'decimal.js';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { getFullName } from '#/session/getFullName';
import { ClientInvoiceListScreenStrings } from '#/strings/ClientInvoiceListScreenStrings';
import { format } from '#/strings/StringTable';

type Invoice = { status: string; total: string | null };

/** Whether nothing is left to pay of it. */
export const isSettled = ({ status }: Pick<Invoice, 'status'>): boolean =>
  status === 'PAID' || status === 'PAYMENT_INITIATED';

/** Whether one knows what a payment will charge. */
export const hasOpenTotal = (invoices: readonly Invoice[]): boolean =>
  invoices.every((invoice) => isSettled(invoice) || invoice.total);

/** What a payment will charge. */
export const getOpenTotal = (invoices: readonly Invoice[]): string =>
  invoices
    .filter((invoice) => !isSettled(invoice))
    .reduce((sum, { total }) => sum.plus(total || 0), new Decimal(0))
    .toString();

export const ListHelper = {
  /** "Ada", "Ada and Ben", "Ada, Ben and Cleo". */
  humanizedList(names: readonly string[]): string {
    const last = names.at(-1) ?? '';
    return names.length > 1 ? `${names.slice(0, -1).join(', ')} and ${last}` : last;
  },
};

type Approval = { user: { id: string; firstName: string; lastName: string } | null };

/** Who approved, the user first: "You, Ada and Ben approved this." */
export function describeApprovals(approvals: readonly Approval[], ownId: string | undefined): string {
  const others = approvals
    .filter(({ user }) => !user || user.id !== ownId)
    .map(({ user }) => getFullName(user));
  const names = others.length < approvals.length ? [ClientInvoiceListScreenStrings.you, ...others] : others;
  return `${ListHelper.humanizedList(names)} ${ClientInvoiceListScreenStrings.approvedInfo}`;
}

/** When the invoices were disputed; nothing where they weren't. */
export const describeDispute = (disputedOn: string | null | undefined): string | undefined =>
  disputedOn
    ? format(
        ClientInvoiceListScreenStrings.disputedInvoiceButtonText,
        DateHelper.formatTimestamp(disputedOn, TimestampFormat.DATE),
      )
    : undefined;
