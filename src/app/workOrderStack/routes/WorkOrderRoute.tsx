import { openRoute } from '#/navigation/openRoute';
import { assignToStaffOpening, submitToVendorOpening } from '#/requests/formOpenings';
import { WorkOrderScreen } from '#/workOrders/page/WorkOrderScreen';
import type { RouteProps } from '../routeProps';
import { useWorkOrderStack } from '../workOrderProps';

export function WorkOrderRoute({ navigation, route }: RouteProps<'WorkOrder'>) {
  const { workOrderId, verifiedVendorSubmitted, onShowWorkOrder } = useWorkOrderStack();
  return (
    <WorkOrderScreen
      {...route.params}
      workOrderId={workOrderId}
      verifiedVendorSubmitted={verifiedVendorSubmitted}
      onShowEdit={() => openRoute(navigation, 'Edit')}
      onShowTriage={() => openRoute(navigation, 'Triage')}
      onShowCancel={() => openRoute(navigation, 'Cancel')}
      onShowReassignStaff={() => openRoute(navigation, 'ReassignStaff')}
      onShowAssignToStaff={() => openRoute(navigation, 'EditWorkOrder', assignToStaffOpening)}
      onShowAssignmentResolution={(params) => openRoute(navigation, 'AssignmentResolution', params)}
      onShowSubmitToVendor={() => openRoute(navigation, 'EditWorkOrder', submitToVendorOpening)}
      onShowUploadInboundInvoice={() => openRoute(navigation, 'UploadInboundInvoice')}
      onShowVisits={() => openRoute(navigation, 'Visits')}
      onShowQuote={({ quote }) =>
        openRoute(navigation, 'Quote', { screen: 'Quote', params: { workOrderId, quote } })
      }
      onShowQuotes={() => openRoute(navigation, 'Quotes')}
      onShowInvoices={() => openRoute(navigation, 'ClientInvoices')}
      onShowNotes={(draftMessage, closeOnNoteCreated) =>
        openRoute(navigation, 'Notes', { draftMessage, closeOnNoteCreated })
      }
      onShowActivityFeed={(params) => openRoute(navigation, 'ActivityFeed', params)}
      onShowMaintenancePlan={(params) => openRoute(navigation, 'MaintenancePlan', params)}
      onShowComplete={() => openRoute(navigation, 'Complete')}
      onShowReview={(params) => openRoute(navigation, 'Review', params)}
      onShowWorkOrder={(workOrder) => onShowWorkOrder(workOrder.workOrderId)}
      onShowDispatch={(params) => openRoute(navigation, 'Dispatch', params)}
      onCreateSupportRequest={() => openRoute(navigation, 'CreateSupportRequest', {})}
      onEditSchedulingTimeline={() => openRoute(navigation, 'EditSchedulingTimeline')}
      onEditFacilityInformationFields={() => openRoute(navigation, 'EditFacilityInformationFields')}
      onEditIssue={() => openRoute(navigation, 'EditIssue')}
      onIncreaseSpend={() => openRoute(navigation, 'IncreaseSpend')}
      onShowApprovers={(params) => openRoute(navigation, 'IncreaseSpendApprovers', params)}
      onCreateCallback={({ workOrderId: originalWorkOrderId, requestType }) =>
        openRoute(navigation, 'CreateCallback', { requestType, originalWorkOrderId })
      }
      // A question to the assigned vendor is sent as a note. A question to any other vendor is feedback on the quote.
      onShowAskAboutQuote={({ workOrder, quote }) =>
        quote.vendor.id === workOrder.vendor?.id
          ? openRoute(navigation, 'AskAboutQuote', { workOrder, quote })
          : openRoute(navigation, 'QuoteAdditionalActions', { quote })
      }
      onShowQuoteInquiry={() =>
        openRoute(navigation, 'Quote', { screen: 'QuoteInquiry', params: { workOrderId } })
      }
      onShowSupportRequest={(escalationId) => openRoute(navigation, 'SupportRequest', { escalationId })}
      onShowSupportRequests={() => openRoute(navigation, 'SupportRequests')}
      onShowAttachments={() => openRoute(navigation, 'Attachments')}
      onShowTasks={(params) => openRoute(navigation, 'Tasks', params)}
      onShowCompletion={(params) => openRoute(navigation, 'CompletedWork', params)}
      onShowInternalScheduling={(params) => openRoute(navigation, 'InternalScheduling', params)}
    />
  );
}
