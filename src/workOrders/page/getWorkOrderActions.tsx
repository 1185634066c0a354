import { AccountingDocument } from '#/components/icons/AccountingDocument';
import { Pencil } from '#/components/icons/Pencil';
import { TaskListRemove } from '#/components/icons/TaskListRemove';
import { UploadBottom } from '#/components/icons/UploadBottom';
import { WorkOrderStatus } from '#/graphql/schema.generated';
import { AttachmentsScreenStrings } from '#/strings/AttachmentsScreenStrings';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import { getStaffRequest } from '../getStaffRequest';
import type { WorkOrderAction } from './WorkOrderMoreActionsMenu';
import type { WorkOrderOnPage } from './workOrderPage';

type Handlers = { onEdit(): void; onUpload(): void; onCancel(): void; onUploadInvoice(): void };

/** Returns the actions in the page's menu. Internal requests can't be edited from here. */
export const getWorkOrderActions = (
  workOrder: Pick<
    WorkOrderOnPage,
    'internalRequest' | 'vendorDispatch' | 'canEditWorkOrder' | 'canCancelWorkOrder' | 'status'
  >,
  { onEdit, onUpload, onCancel, onUploadInvoice }: Handlers,
): WorkOrderAction[] => [
  {
    title: WorkOrderScreenStrings.editWorkOrderDetails,
    description: WorkOrderScreenStrings.editWorkOrderDescription,
    icon: <Pencil />,
    actionCanBeDone: workOrder.canEditWorkOrder && !getStaffRequest(workOrder),
    handleAction: onEdit,
  },
  {
    title: AttachmentsScreenStrings.uploadAttachmentAction,
    description: AttachmentsScreenStrings.uploadAttachmentDescription,
    icon: <UploadBottom />,
    actionCanBeDone: true,
    handleAction: onUpload,
  },
  {
    title: WorkOrderScreenStrings.cancelWorkOrder,
    icon: <TaskListRemove color="critical" />,
    actionCanBeDone: workOrder.canCancelWorkOrder,
    handleAction: onCancel,
  },
  {
    title: WorkOrderScreenStrings.uploadInvoice,
    icon: <AccountingDocument />,
    actionCanBeDone: workOrder.status === WorkOrderStatus.Completed,
    handleAction: onUploadInvoice,
  },
];
