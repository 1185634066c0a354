import { ScrollView } from 'react-native';
import { Button } from '#/components/Button';
import { Column } from '#/components/layout/Column';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { ScreenDeprecated } from '#/screen/ScreenDeprecated';
import { useChange } from '#/screen/useChange';
import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { NewDetailsView } from '../item/NewDetailsView';
import { getStoredVariables } from './equipmentDetails';
import {
  Facility_NewEquipmentReviewScreen_AddEquipmentDocument,
  type Facility_NewEquipmentReviewScreen_EquipmentFragment,
} from './NewEquipmentReviewScreen.generated';
import { useAddingOnce } from './useAddingOnce';

type Props = {
  equipment: Facility_NewEquipmentReviewScreen_EquipmentFragment;
  /** Shown as the equipment's type. */
  cleanedTypeName: string;
  onCompleted(): void;
};

/** Shows the details of new equipment before it is added. */
export function NewEquipmentReviewScreen({ equipment, cleanedTypeName, onCompleted }: Props) {
  const close = useCloseScreen();
  const { run, isBusy } = useChange();
  const addingOnce = useAddingOnce(equipment.facility.id);

  const add = async () => {
    const details = {
      ...getStoredVariables(equipment),
      warrantyExpiresOn:
        DateHelper.formatTimestamp(equipment.warrantyExpiresOn, TimestampFormat.ISO_DATE) || null,
    };
    const isAdded = await run(
      async (send, ask) =>
        send(
          Facility_NewEquipmentReviewScreen_AddEquipmentDocument,
          {
            ...details,
            facilityId: equipment.facility.id,
            equipmentCategoryId: equipment.equipmentCategory?.id,
            warrantyNotes: equipment.warrantyNotes,
          },
          await addingOnce(ask, details),
        ),
      { success: AddEquipmentStrings.successMsg },
    );
    if (isAdded) close(onCompleted);
  };

  return (
    <ScreenDeprecated navigationType="back" title={AddEquipmentStrings.reviewScreenTitle}>
      <ScrollView>
        <Column paddingHorizontal={24}>
          <NewDetailsView equipment={equipment} cleanedTypeName={cleanedTypeName} />
        </Column>
      </ScrollView>
      <AnchoredFrame>
        <Button loading={isBusy} showLoadingSpinner onPress={add}>
          {AddEquipmentStrings.reviewAddEquipmentButton}
        </Button>
      </AnchoredFrame>
    </ScreenDeprecated>
  );
}
