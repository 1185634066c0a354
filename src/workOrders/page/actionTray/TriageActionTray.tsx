import { Button } from '#/components/Button';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { TriageActionStrings } from '#/strings/TriageActionStrings';
import { hasOtherActions } from './getActionTray';

type Props = {
  workOrder: { canSubmitToMarketplace: boolean; canEditWorkOrder: boolean; canCancelWorkOrder: boolean };
  onTriage(): void;
  onShowOtherActions(): void;
};

export function TriageActionTray({ workOrder, onTriage, onShowOtherActions }: Props) {
  return (
    <AnchoredFrame>
      <ButtonGroup>
        {workOrder.canSubmitToMarketplace && (
          <Button onPress={onTriage}>{TriageActionStrings.triageAction}</Button>
        )}
        {hasOtherActions(workOrder) && (
          <Button kind="outlined" onPress={onShowOtherActions}>
            {TriageActionStrings.otherAction}
          </Button>
        )}
      </ButtonGroup>
    </AnchoredFrame>
  );
}
