import type { NavigatorScreenParams } from '@react-navigation/native';
import type { EditFacilityAccessDetailsParams } from '#/changes/edit/EditFacilityAccessDetailsScreen';
import type { EditPointOfContactParams } from '#/changes/edit/EditPointOfContactScreen';
import type { AssignmentResolutionState } from '#/dispatch/assignments/AssignmentResolutionState';
import type { InternalSchedulingParams } from '#/dispatch/calendar/InternalSchedulingScreen';
import type { DispatchParams } from '#/dispatch/vendors/useCyovDispatch';
import type { Equipment } from '#/equipment/useCurrentEquipment';
import type { WorkOrderEscalationReason, WorkOrderRequestType } from '#/graphql/schema.generated';
import type { FlaggedInvoiceFeedbackParams } from '#/quotes/invoices/ClientFlaggedSection';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import type { Facility_ReviewScreen_ReviewRequestFragment } from '#/workOrders/details/reviewRequests.generated';
import type { WorkOrder_ClientInvoiceFragment } from '#/workOrders/details/workOrderFragments.generated';
import type { FacilityInformationParams, IssueParams } from '#/workOrders/page/details/editParams';
import type { WorkOrderOnPage } from '#/workOrders/page/workOrderPage';
import type { QuoteRoutes } from './QuoteStack';

/** How the form opens on a work order that exists. */
export type EditWorkOrderParams = {
  requestType: WorkOrderRequestType;
  /** The step that it opens with. */
  screen: 'GeneralInfo' | 'Scheduling' | 'FacilityInfo' | 'SelectStaffMember';
  submitAfterEdited: boolean;
  onCancelled(): void;
  onEdited(): void;
};

export type CreateCallbackParams = {
  requestType?: WorkOrderRequestType;
  originalWorkOrderId: string;
};

/** What of one work order can be seen and changed. */
export type WorkOrderRoutes = {
  WorkOrder: { mpDrawerParams?: { facilityId?: string; showMpPrimer?: boolean } } | undefined;
  Edit: undefined;
  Assignment: object;
  AssignmentResolution: { workOrder: WorkOrderOnPage; flowState: AssignmentResolutionState };
  Complete: undefined;
  Cancel: undefined;
  ReassignStaff: undefined;
  Visits: undefined;
  Quote: NavigatorScreenParams<QuoteRoutes>;
  Quotes: undefined;
  RejectQuotes: { quoteSetId: string };
  ClientInvoices: undefined;
  AskAboutInvoice: undefined;
  AskAboutQuote: { workOrder: WorkOrderOnPage; quote: QuoteFragmentFragment };
  UploadInboundInvoice: undefined;
  QuoteAdditionalActions: { quote: QuoteFragmentFragment };
  SpendApprovedBy: { quoteSetId: string; quoteId: string };
  Dispute: undefined;
  MaintenancePlan: { maintenancePlanId: string };
  Review: { reviewRequest: Facility_ReviewScreen_ReviewRequestFragment };
  Dispatch: DispatchParams;
  CreateSupportRequest: { initialEscalationReason?: WorkOrderEscalationReason } | undefined;
  EditSchedulingTimeline: undefined;
  EditPointOfContact: EditPointOfContactParams;
  EditFacilityAccessDetails: EditFacilityAccessDetailsParams;
  EditFacilityInformationFields: FacilityInformationParams;
  EditIssue: IssueParams;
  EditAssignedTeamMember: undefined;
  NewEditSelectedVendor: undefined;
  SuggestedVendorOnEdit: object;
  IncreaseSpend: undefined;
  IncreaseSpendApprovers: { approvedAmount: number | string };
  ChangeRequestType: undefined;
  Triage: undefined;
  EditWorkOrder: EditWorkOrderParams;
  CreateCallback: CreateCallbackParams;
  Tasks: { workOrderId: string };
  CompletedWork: { workOrder: WorkOrderOnPage };
  SupportRequests: undefined;
  SupportRequest: { escalationId: string };
  Attachments: undefined;
  Equipment: { equipment: Equipment };
  EditEquipment: { equipment: Equipment };
  FlaggedInvoiceFeedback: FlaggedInvoiceFeedbackParams;
  Incidents: { equipmentId: string };
  InternalScheduling: InternalSchedulingParams;
  Notes: { draftMessage?: string; closeOnNoteCreated?: boolean } | undefined;
  ActivityFeed: {
    quotes: readonly QuoteFragmentFragment[];
    clientInvoices: readonly WorkOrder_ClientInvoiceFragment[];
  };
};
