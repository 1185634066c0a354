import { Button } from '#/components/Button';
import { FieldLock } from '#/components/fields/FieldLock';
import { Spacer } from '#/components/layout/Spacer';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { useChange } from '#/screen/useChange';
import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { EquipmentDetailsView } from './EquipmentDetailsView';
import { AddEquipmentDocument } from './NewEquipmentDetailsScreen.generated';
import { useEquipmentForm } from './useEquipmentForm';

type Props = {
  facilityId: string;
  /** Offers only the types of this service category. */
  category?: ServiceCategory;
  onCompleted(): void;
};

/** Adds equipment to a facility. */
export function NewEquipmentDetailsScreen({ facilityId, category, onCompleted }: Props) {
  const close = useCloseScreen();
  const { run, isBusy } = useChange();
  const { form, variables } = useEquipmentForm();

  const add = async () => {
    if (!variables) return;
    const isAdded = await run((send) => send(AddEquipmentDocument, { ...variables, facilityId }), {
      success: AddEquipmentStrings.successMsg,
    });
    if (isAdded) close(onCompleted);
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <ScreenScrollView>
        <ScreenTitle>{AddEquipmentStrings.screenTitle}</ScreenTitle>
        <Spacer size={24} />
        <FieldLock isLocked={isBusy}>
          <EquipmentDetailsView {...form} category={category} />
        </FieldLock>
        <Spacer size={32} />
      </ScreenScrollView>
      <AnchoredFrame>
        <Button disabled={!variables} loading={isBusy} showLoadingSpinner onPress={add}>
          {AddEquipmentStrings.reviewAddEquipmentButton}
        </Button>
      </AnchoredFrame>
    </Screen>
  );
}
