import { GraphQLError } from 'graphql';
import { fromGlobalId } from '#/graphql/globalIds';
import { daysAgo, getNow } from '../clock';
import { toConnection } from '../connections';
import { addFeedEntry } from '../data/feedEntries';
import { isOpen } from '../data/invoices';
import { getName } from '../data/users';
import type { WorkOrder } from '../data/workOrders';
import { createId, globalId } from '../globalId';
import { canWithWorkOrder } from '../permissions';
import type { Resolvers } from '../schema.generated';
import { getFileUrl } from '../storage';
import { findOrganization } from './organizations';
import { findChangeable } from './workOrderChanges';
import { findWorkOrder, getWorkOrdersOf } from './workOrders';

/** Number of days in which an invoice can be disputed. */
const disputableDays = 15;

/** All invoices of a work order are paid together. */
const getInvoiceSets = ({ id, clientInvoices }: WorkOrder) =>
  clientInvoices.length > 0 ? [{ id: globalId('InvoiceSet', fromGlobalId(id)!) }] : [];

export const invoiceResolvers: Resolvers = {
  Query: {
    clientInvoices(_, { workOrder }, context) {
      const invoices = findWorkOrder(workOrder, context)?.clientInvoices;
      return invoices ? toConnection(invoices) : null;
    },
    invoiceApprovalSettings(_, { clientId }, context) {
      const organization = findOrganization(clientId, context);
      return organization ? { strategy: organization.invoiceApprovalStrategy } : null;
    },
  },
  ClientInvoiceNode: {
    pdfUrl: ({ file }, _, { origin }) => getFileUrl(file, origin),
  },
  InboundVendorInvoiceNode: {
    // The app sends a key that is relative to the folder of all uploads.
    invoiceFile: ({ invoiceFile: { key } }, _, { origin }) => ({
      key: `media/${key}`,
      url: getFileUrl(key, origin),
    }),
  },
  Mutation: {
    approveWorkOrderClientInvoices(_, { arguments: { workOrderId } }, context) {
      const { user, records } = context;
      const workOrder = findChangeable(workOrderId, 'APPROVE_INVOICES', context);
      const invoices = [...workOrder.clientInvoices];
      workOrder.clientInvoicesApprovals.push({
        id: createId('WorkOrderClientInvoicesApproval'),
        user,
        invoices,
      });
      if (workOrder.status === 'WAITING_FOR_FM_APPROVAL') workOrder.status = 'AWAITING_PAYMENT';
      addFeedEntry(records, workOrder, 'WORK_ORDER_CLIENT_INVOICES_APPROVED', {
        user,
        defaultMessage: `${getName(user)} approved the invoices.`,
      });
      return { ok: true };
    },
    chargePaymentMethod(_, { input: { invoiceSetIds } }, context) {
      const { user, records } = context;
      const workOrders = getWorkOrdersOf(context).filter(
        (workOrder) =>
          getInvoiceSets(workOrder).some(({ id }) => invoiceSetIds.includes(id)) &&
          canWithWorkOrder(user, workOrder, 'PAY_INVOICES'),
      );
      for (const workOrder of workOrders) {
        for (const invoice of workOrder.clientInvoices.filter(isOpen)) invoice.status = 'PAYMENT_INITIATED';
        addFeedEntry(records, workOrder, 'PAYMENT_INITIATED', {
          user,
          defaultMessage: `${getName(user)} initiated the payment.`,
        });
      }
      return { ok: workOrders.length > 0 };
    },
    disputeWorkOrder(_, { arguments: { workOrderId, reason } }, context) {
      const { user, records } = context;
      const workOrder = findChangeable(workOrderId, 'DISPUTE_INVOICES', context);
      const earliest = daysAgo(disputableDays);
      if (!workOrder.clientInvoices.some((invoice) => isOpen(invoice) && invoice.issuedAt >= earliest)) {
        throw new GraphQLError('It is too late to dispute this invoice.');
      }
      workOrder.disputedOn = getNow();
      addFeedEntry(records, workOrder, 'WORK_ORDER_DISPUTED', {
        user,
        defaultMessage: `${getName(user)} disputed the invoice: ${reason}`,
      });
      return { ok: true, workOrder };
    },
    createRuleViolationsFeedback(_, { input: { ruleViolationsId, isPositive, comment } }, context) {
      const ruleViolations = getWorkOrdersOf(context)
        .flatMap(({ clientInvoices }) => clientInvoices)
        .map(({ recordOfWork }) => recordOfWork.clientRuleViolation)
        .find((record) => record?.id === ruleViolationsId);
      if (!ruleViolations) return null;
      ruleViolations.feedback = { id: createId('RuleViolationsFeedback'), isPositive, comment };
      return { ruleViolations };
    },
  },
  WorkOrderNode: {
    invoiceSets: getInvoiceSets,
    inboundVendorInvoices: (workOrder, _, { records }) =>
      records.inboundVendorInvoices.filter((invoice) => invoice.workOrder === workOrder),
  },
};
