import {
  type ClientInvoiceStatus,
  QuoteSetStatus,
  VendorDispatchRequestStatus,
  WorkOrderHoldReason,
  WorkOrderStatus,
  WorkOrderTeamMemberAssignmentOutcome,
} from '#/graphql/schema.generated';
import { isSettled } from '#/quotes/invoices/invoices';
import { getFullName } from '#/session/getFullName';
import { StatusStrings } from '#/strings/StatusStrings';
import { format } from '#/strings/StringTable';
import { WorkOrderScreenStatusStrings as Strings } from '#/strings/WorkOrderScreenStatusStrings';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import {
  InternalWorkOrderStepName,
  StatusHelper,
  type StepName,
  WorkOrderHelper,
  WorkOrderStepName,
} from '../../StatusHelper';
import { getDecisiveRequest, hasNoResponse } from '../../vendorRequests';
import type { WorkOrderOnPage } from '../workOrderPage';

/** The texts about the status of a work order, and the buttons for the next step. */
export type StatusContent = {
  title: string;
  /** If there are three parts, the middle one is bold. */
  subtitle?: string | readonly [string, string, string];
  /** Which buttons the user sees. */
  offer?: 'quotes' | 'vendors';
};

type WorkOrder = Pick<
  WorkOrderOnPage,
  | 'status'
  | 'cancelledOn'
  | 'onHold'
  | 'holdReason'
  | 'holdComments'
  | 'internalRequest'
  | 'teamMemberAssignments'
  | 'vendorDispatch'
  | 'cyovDispatchCount'
  | 'disputedOn'
>;

type Named = Parameters<typeof getFullName>[0];

type Around = {
  /** The current set of quotes. */
  quoteSet?: { status: QuoteSetStatus; rejectedBy: Named };
  invoices?: readonly { status: ClientInvoiceStatus }[];
  /** The reason for which the work order was cancelled, in words. */
  cancelReason?: string | null;
  /** The signed-in user. */
  userId?: string;
  now: number;
};

const quoteReasons: (WorkOrderHoldReason | null)[] = [
  WorkOrderHoldReason.AwaitingQuoteApprovalFromClient,
  WorkOrderHoldReason.AwaitingQuoteFromVendor,
];

/** Whether the status depends on the quotes. */
export const waitsForQuote = ({ onHold, holdReason }: Pick<WorkOrder, 'onHold' | 'holdReason'>): boolean =>
  onHold && quoteReasons.includes(holdReason);

/** Returns nothing if the current step tells the user more than the reason for the hold. */
function getHoldContent(
  { holdReason, holdComments }: WorkOrder,
  { quoteSet }: Around,
): StatusContent | undefined {
  switch (holdReason) {
    case WorkOrderHoldReason.AwaitingParts:
      return { title: Strings.awaitingPartsTitle, subtitle: Strings.awaitingPartsSubtitle };
    case WorkOrderHoldReason.Other:
      return {
        title: Strings.otherHoldTitle,
        subtitle: holdComments ? format(Strings.otherHoldSubtitle, holdComments) : undefined,
      };
    case WorkOrderHoldReason.AwaitingQuoteApprovalFromClient:
      return (
        quoteSet && {
          title: Strings.awaitingQuoteApprovalTitle,
          subtitle: Strings.awaitingQuoteApprovalSubtitle,
          offer: 'quotes',
        }
      );
    case WorkOrderHoldReason.AwaitingQuoteFromVendor:
      if (!quoteSet) return { title: Strings.awaitingQuoteTitle };
      if (quoteSet.status === QuoteSetStatus.Expired) {
        return { title: Strings.expiredQuoteTitle, subtitle: Strings.expiredQuoteSubtitle, offer: 'quotes' };
      }
      if (quoteSet.status === QuoteSetStatus.Rejected) {
        return {
          title: Strings.rejectedQuoteTitle,
          subtitle: format(Strings.rejectedQuoteSubtitle, getFullName(quoteSet.rejectedBy)),
          offer: 'quotes',
        };
      }
      return undefined;
    case WorkOrderHoldReason.AdditionalVisitRequired:
    case null:
      return undefined;
    default:
      // The service has a new reason that this version of the app doesn't know.
      return { title: Strings.otherHoldTitle, subtitle: WorkOrderHelper.getFormattedHoldReason(holdReason) };
  }
}

/** The steps whose texts are the same for all work orders. */
const stepContents: { [step in StepName]?: StatusContent } = {
  [WorkOrderStepName.SCHEDULED]: { title: Strings.visitScheduledTitle },
  [WorkOrderStepName.SCHEDULING]: {
    title: Strings.awaitingSchedulingTitle,
    subtitle: Strings.awaitingSchedulingSubtitle,
  },
  [WorkOrderStepName.COMPLETED]: {
    title: Strings.awaitingInvoiceTitle,
    subtitle: Strings.awaitingInvoiceSubtitle,
  },
  [WorkOrderStepName.PAID]: { title: Strings.invoicePaidTitle },
  [InternalWorkOrderStepName.TRIAGE]: {
    title: Strings.needsTriageTitle,
    subtitle: Strings.needsTriageSubtitle,
  },
};

/** Asks the user to pay only if an invoice is approved, undisputed and unpaid. */
function getInvoiceContent({ status, disputedOn }: WorkOrder, { invoices }: Around): StatusContent {
  if (disputedOn) return { title: WorkOrderStepName.DISPUTED };
  if (invoices?.length && invoices.every(isSettled)) {
    return {
      title: Strings.needsPaymentTitle,
      subtitle: WorkOrderScreenStrings.paymentInitiatedActionTrayLabel,
    };
  }
  return {
    title: Strings.needsPaymentTitle,
    subtitle:
      status === WorkOrderStatus.WaitingForFmApproval
        ? StatusStrings.invoicedNeedApprove
        : Strings.needsPaymentSubtitle,
  };
}

function getRequestContent(workOrder: WorkOrder, now: number): StatusContent | undefined {
  const request = getDecisiveRequest(workOrder);
  if (!request) return undefined;

  const isDeclined = request.status === VendorDispatchRequestStatus.Declined;
  if (!isDeclined && !hasNoResponse(request, now)) {
    return {
      title: Strings.awaitingAcceptanceDispatchStatusLabel,
      subtitle: [
        Strings.awaitingAcceptanceDispatchStatusSubtitle1,
        Strings.awaitingAcceptanceDispatchStatusSubtitle2,
        Strings.awaitingAcceptanceDispatchStatusSubtitle3,
      ],
    };
  }
  const title = isDeclined ? Strings.declinedDispatchStatusLabel : Strings.expiredDispatchStatusLabel;
  // After a second vendor, the service's own staff looks for the next one.
  if (workOrder.cyovDispatchCount > 1) return { title, subtitle: Strings.tavoInterventionStatusSubtitle };
  return {
    title,
    subtitle: isDeclined ? Strings.declinedDispatchStatusSubtitle : Strings.expiredDispatchStatusSubtitle,
    offer: 'vendors',
  };
}

/** Returns what the page says about the status of a work order, if anything. */
export function getStatusContent(workOrder: WorkOrder, around: Around): StatusContent | undefined {
  const { internalRequest, teamMemberAssignments } = workOrder;
  const holdContent = workOrder.onHold && getHoldContent(workOrder, around);
  if (holdContent) return holdContent;

  const step = StatusHelper.getCurrentStepName(workOrder);
  switch (step) {
    case WorkOrderStepName.CANCELLED: {
      const closedBy = internalRequest?.closedBy;
      const { cancelReason } = around;
      return {
        title: Strings.cancelledLabel,
        subtitle:
          closedBy && cancelReason
            ? format(Strings.cancelledSubtitle, getFullName(closedBy), cancelReason)
            : undefined,
      };
    }
    case WorkOrderStepName.INVOICED:
      return getInvoiceContent(workOrder, around);
    case InternalWorkOrderStepName.ASSIGNED: {
      const isMine = teamMemberAssignments.some(({ assignedUser }) => assignedUser.id === around.userId);
      return { title: isMine ? Strings.assignedToYouStatusLabel : Strings.assignedStatusLabel };
    }
    case InternalWorkOrderStepName.RESOLVED: {
      // If several people were assigned, the page names the one who completed the work.
      const assignment =
        teamMemberAssignments.find(
          ({ outcome }) => outcome === WorkOrderTeamMemberAssignmentOutcome.Completed,
        ) ?? teamMemberAssignments[0];
      const resolvedBy = internalRequest?.closedBy ?? assignment?.assignedUser;
      return {
        title: Strings.resolvedLabel,
        subtitle: resolvedBy && format(Strings.resolvedSubtitle, getFullName(resolvedBy)),
      };
    }
    case WorkOrderStepName.SUBMITTED:
      return getRequestContent(workOrder, around.now);
    default:
      return stepContents[step];
  }
}
