import type { AssignmentResolutionState } from '#/dispatch/assignments/AssignmentResolutionState';
import type { InternalSchedulingParams } from '#/dispatch/calendar/InternalSchedulingScreen';
import type { DispatchParams } from '#/dispatch/vendors/useCyovDispatch';
import type { WorkOrderRequestType } from '#/graphql/schema.generated';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import type { Facility_ReviewScreen_ReviewRequestFragment } from '#/workOrders/details/reviewRequests.generated';
import type { WorkOrder_ClientInvoiceFragment } from '#/workOrders/details/workOrderFragments.generated';
import type { Facility_WorkOrderScreen_WorkOrderFragment } from './WorkOrderScreen.generated';

/** A work order with all fields that its page needs. */
export type WorkOrderOnPage = Facility_WorkOrderScreen_WorkOrderFragment;

/** Callbacks that open other screens from the page of a work order. */
export type WorkOrderPageCallbacks = {
  onShowEdit(): void;
  onShowTriage(): void;
  onShowCancel(): void;
  onShowReassignStaff(params: { workOrderId: string }): void;
  /** Called instead of `onShowReassignStaff` if there is no internal request and the user may submit the work order. */
  onShowAssignToStaff(): void;
  onShowAssignmentResolution(params: {
    workOrder: WorkOrderOnPage;
    flowState: AssignmentResolutionState;
  }): void;
  onShowSubmitToVendor(): void;
  onShowUploadInboundInvoice(): void;
  onShowVisits(): void;
  onShowQuote(params: { workOrderId: string; quote: QuoteFragmentFragment }): void;
  onShowQuotes(): void;
  onShowInvoices(): void;
  onShowNotes(draftMessage?: string, closeOnNoteCreated?: boolean): void;
  onShowActivityFeed(params: {
    quotes: readonly QuoteFragmentFragment[];
    clientInvoices: readonly WorkOrder_ClientInvoiceFragment[];
  }): void;
  onShowMaintenancePlan(params: { maintenancePlanId: string }): void;
  onShowComplete(): void;
  onShowReview(params: { reviewRequest: Facility_ReviewScreen_ReviewRequestFragment }): void;
  onShowWorkOrder(params: { workOrderId: string }): void;
  onShowDispatch(params: DispatchParams): void;
  onCreateSupportRequest(): void;
  onEditSchedulingTimeline(): void;
  onEditFacilityInformationFields(): void;
  onEditIssue(): void;
  onIncreaseSpend(): void;
  onShowApprovers(params: { approvedAmount: string }): void;
  onCreateCallback(params: { workOrderId: string; requestType?: WorkOrderRequestType }): void;
  onShowAskAboutQuote(params: { workOrder: WorkOrderOnPage; quote: QuoteFragmentFragment }): void;
  /** Called instead of `onShowAskAboutQuote` if there are several quotes. The user then chooses one. */
  onShowQuoteInquiry(): void;
  onShowSupportRequest(escalationId: string): void;
  onShowSupportRequests(): void;
  onShowAttachments(): void;
  onShowTasks(params: { workOrderId: string }): void;
  onShowCompletion(params: { workOrder: WorkOrderOnPage }): void;
  onShowInternalScheduling(params: InternalSchedulingParams): void;
};
