import { CancelWorkOrderScreen } from '#/changes/cancel/CancelWorkOrderScreen';
import { CompleteWorkOrderScreen } from '#/changes/complete/CompleteWorkOrderScreen';
import { CompletedWorkScreen } from '#/changes/completedWork/CompletedWorkScreen';
import { EditFacilityAccessDetailsScreen } from '#/changes/edit/EditFacilityAccessDetailsScreen';
import { EditPointOfContactScreen } from '#/changes/edit/EditPointOfContactScreen';
import { EditSchedulingTimelineScreen } from '#/changes/edit/EditSchedulingTimelineScreen';
import { EditWorkOrderFacilityInformationScreen } from '#/changes/edit/EditWorkOrderFacilityInformationScreen';
import { EditWorkOrderIssueScreen } from '#/changes/edit/EditWorkOrderIssueScreen';
import { EditWorkOrderScreen } from '#/changes/edit/EditWorkOrderScreen';
import { UploadInboundInvoiceScreen } from '#/changes/invoices/UploadInboundInvoiceScreen';
import { MaintenancePlanScreen } from '#/changes/maintenancePlan/MaintenancePlanScreen';
import { ReviewScreen } from '#/changes/reviews/ReviewScreen';
import { EditAssignedTeamMemberScreen } from '#/changes/staff/EditAssignedTeamMemberScreen';
import { ReassignStaffScreen } from '#/changes/staff/ReassignStaffScreen';
import { EditSelectedVendorScreen } from '#/changes/vendor/EditSelectedVendorScreen';
import { SuggestedVendorOnEditScreen } from '#/changes/vendor/SuggestedVendorOnEditScreen';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import type { RouteProps } from '../routeProps';
import { useWorkOrderStack } from '../workOrderProps';

export function EditRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <EditWorkOrderScreen workOrderId={workOrderId} />;
}

export function CompleteRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <CompleteWorkOrderScreen workOrderId={workOrderId} />;
}

export function CancelRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <CancelWorkOrderScreen workOrderId={workOrderId} />;
}

export function ReassignStaffRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <ReassignStaffScreen workOrderId={workOrderId} />;
}

export function UploadInboundInvoiceRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <UploadInboundInvoiceScreen workOrderId={workOrderId} />;
}

export function MaintenancePlanRoute({ route }: RouteProps<'MaintenancePlan'>) {
  return <MaintenancePlanScreen {...route.params} />;
}

export function ReviewRoute({ route }: RouteProps<'Review'>) {
  const close = useCloseScreen();
  return <ReviewScreen {...route.params} isSingleReview onCompleted={() => close()} />;
}

export function CompletedWorkRoute({ route }: RouteProps<'CompletedWork'>) {
  return <CompletedWorkScreen {...route.params} />;
}

export function EditSchedulingTimelineRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <EditSchedulingTimelineScreen workOrderId={workOrderId} />;
}

export function EditPointOfContactRoute({ route }: RouteProps<'EditPointOfContact'>) {
  return <EditPointOfContactScreen {...route.params} />;
}

export function EditFacilityAccessDetailsRoute({ route }: RouteProps<'EditFacilityAccessDetails'>) {
  return <EditFacilityAccessDetailsScreen {...route.params} />;
}

export function EditFacilityInformationFieldsRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <EditWorkOrderFacilityInformationScreen workOrderId={workOrderId} />;
}

export function EditIssueRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <EditWorkOrderIssueScreen workOrderId={workOrderId} />;
}

export function EditAssignedTeamMemberRoute() {
  const { workOrderId } = useWorkOrderStack();
  return <EditAssignedTeamMemberScreen workOrderId={workOrderId} />;
}

export function NewEditSelectedVendorRoute({ navigation }: RouteProps<'NewEditSelectedVendor'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <EditSelectedVendorScreen
      workOrderId={workOrderId}
      onSubmitted={() => navigation.popToTop()}
      onNoMatchesConfirmed={() => navigation.goBack()}
    />
  );
}

export function SuggestedVendorOnEditRoute({ route }: RouteProps<'SuggestedVendorOnEdit'>) {
  return <SuggestedVendorOnEditScreen {...route.params} />;
}
