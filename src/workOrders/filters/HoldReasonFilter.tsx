import { ChoiceList } from '#/dailyMenu/filters/ChoiceList';
import { WorkOrderHoldReason } from '#/graphql/schema.generated';
import { WorkOrderHoldReasonStrings } from '#/strings/WorkOrderHoldReasonStrings';

type Props = {
  holdReasons: readonly WorkOrderHoldReason[];
  onChangeHoldReasons(holdReasons: WorkOrderHoldReason[]): void;
};

const groups = [{ choices: Object.values(WorkOrderHoldReason) }];

export const HoldReasonFilter = ({ holdReasons, onChangeHoldReasons }: Props) => (
  <ChoiceList
    groups={groups}
    chosen={holdReasons}
    onChange={onChangeHoldReasons}
    getLabel={(holdReason) => WorkOrderHoldReasonStrings[holdReason]}
  />
);
