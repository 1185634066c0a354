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

/** Where a work order stands, what happens next, and what the user can do about it. */
export type StatusContent = {
  title: string;
  /** Of three pieces the middle one is emphasized. */
  subtitle?: string | readonly [string, string, string];
  /** What the buttons lead to. */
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
  /** The quotes that count. */
  quoteSet?: { status: QuoteSetStatus; rejectedBy: Named };
  invoices?: readonly { status: ClientInvoiceStatus }[];
  /** Why the work order was cancelled, in words. */
  cancelReason?: string | null;
  /** The signed-in user. */
  userId?: string;
  now?: number;
};

const quoteReasons: (WorkOrderHoldReason | null)[] = [
  WorkOrderHoldReason.AwaitingQuoteApprovalFromClient,
  WorkOrderHoldReason.AwaitingQuoteFromVendor,
];

/** Whether the status depends on the quotes. */
export const waitsForQuote = ({ onHold, holdReason }: Pick<WorkOrder, 'onHold' | 'holdReason'>): boolean =>
  onHold && quoteReasons.includes(holdReason);

/** Nothing for a hold that says less than the step does. */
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
      // A reason that is newer than the app.
      return { title: Strings.otherHoldTitle, subtitle: WorkOrderHelper.getFormattedHoldReason(holdReason) };
  }
}

/** The steps that read the same on every work order. */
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

/** Nobody is told to pay what is yet to be approved, is disputed, or is paid already. */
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

function getRequestContent(workOrder: WorkOrder, now?: number): StatusContent | undefined {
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
  // After a second vendor the service's staff looks for the next one.
  if (workOrder.cyovDispatchCount > 1) return { title, subtitle: Strings.tavoInterventionStatusSubtitle };
  return {
    title,
    subtitle: isDeclined ? Strings.declinedDispatchStatusSubtitle : Strings.expiredDispatchStatusSubtitle,
    offer: 'vendors',
  };
}

/** What the page says of a work order's status; nothing where there is nothing to say. */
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
      // Of several assigned people one did the work.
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
