import { ScrollView } from 'react-native';
import { Button } from '#/components/Button';
import { Column } from '#/components/layout/Column';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { ScreenDeprecated } from '#/screen/ScreenDeprecated';
import { useChange } from '#/screen/useChange';
import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { NewDetailsView } from '../item/NewDetailsView';
import {
  Facility_NewEquipmentReviewScreen_AddEquipmentDocument,
  type Facility_NewEquipmentReviewScreen_EquipmentFragment,
} from './NewEquipmentReviewScreen.generated';

type Props = {
  equipment: Facility_NewEquipmentReviewScreen_EquipmentFragment;
  /** Shown as the equipment's type. */
  cleanedTypeName: string;
  onCompleted(): void;
};

/** Equipment as it is about to be added. */
export function NewEquipmentReviewScreen({ equipment, cleanedTypeName, onCompleted }: Props) {
  const close = useCloseScreen();
  const { run, isBusy } = useChange();

  const add = async () => {
    const { facility, equipmentCategory, warrantyExpiresOn } = equipment;
    const variables = {
      facilityId: facility.id,
      equipmentCategoryId: equipmentCategory?.id,
      name: equipment.name,
      barCode: equipment.barCode ?? '',
      manufacturer: equipment.manufacturer ?? '',
      modelNo: equipment.modelNo ?? '',
      serialNo: equipment.serialNo ?? '',
      description: equipment.description ?? '',
      location: equipment.location ?? '',
      cost: equipment.cost,
      historicalSpend: equipment.historicalSpend,
      warrantyNotes: equipment.warrantyNotes,
      warrantyExpiresOn: formatTimestamp(warrantyExpiresOn, TimestampFormat.ISO_DATE) || null,
      mainImage: equipment.mainImage,
      modelTagImage: equipment.modelTagImage,
    };
    const isAdded = await run(
      (send) => send(Facility_NewEquipmentReviewScreen_AddEquipmentDocument, variables),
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
