import { LinkText } from '#/components/LinkText';
import { format } from '#/strings/StringTable';
import { DailyMenuStrings } from '#/strings/shared/DailyMenuStrings';

type Props = {
  workOrder: { id: string; code: string; maintenancePlan?: object | null };
  onShowWorkOrder(workOrder: { workOrderId: string }): void;
};

/** Opens a work order. The text also says whether it belongs to a maintenance plan. */
export const WorkOrderCode = ({ workOrder: { id, code, maintenancePlan }, onShowWorkOrder }: Props) => (
  <LinkText role="body-small" onPress={() => onShowWorkOrder({ workOrderId: id })}>
    {maintenancePlan ? format(DailyMenuStrings.mpLabel, code) : code}
  </LinkText>
);
