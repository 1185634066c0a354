import { Field } from '#/components/fields/Field';
import { WorkOrderRequestType } from '#/graphql/schema.generated';
import { RequestTypeFieldStrings } from '#/strings/RequestTypeFieldStrings';

const names: { [type in WorkOrderRequestType]?: string } = {
  [WorkOrderRequestType.Repair]: RequestTypeFieldStrings.vendorRequest,
  [WorkOrderRequestType.AssignToStaffMember]: RequestTypeFieldStrings.assignedToStaff,
};

type Props = { workOrder: { requestType: WorkOrderRequestType | null } };

export const RequestTypeField = ({ workOrder: { requestType } }: Props) => (
  <Field label={RequestTypeFieldStrings.label}>{requestType && names[requestType]}</Field>
);
