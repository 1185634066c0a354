import { NavBarTextButton } from '#/components/NavBarTextButton';
import { IndependentParts } from '#/screen/IndependentParts';
import { Screen, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { EditEquipmentStrings } from '#/strings/EditEquipmentStrings';
import { type Equipment, useCurrentEquipment } from '../useCurrentEquipment';
import { NewDetailsView } from './NewDetailsView';
import { SensorsDetails } from './SensorsDetails';

type Props = {
  equipment: Equipment;
  onShowEdit(params: { equipment: Equipment }): void;
  onShowIncidents(): void;
};

/** Shows a piece of equipment with its sensor and all details. */
export function EquipmentScreen({ equipment: opened, onShowEdit, onShowIncidents }: Props) {
  const equipment = useCurrentEquipment(opened);
  return (
    <Screen
      navigationType="back"
      action={
        <NavBarTextButton onPress={() => onShowEdit({ equipment })}>
          {EditEquipmentStrings.editButtonText}
        </NavBarTextButton>
      }
    >
      <ScreenScrollView>
        <ScreenTitle>{equipment.name}</ScreenTitle>
        <IndependentParts paddingHorizontal={24}>
          <SensorsDetails equipmentId={equipment.id} onShowIncidents={onShowIncidents} />
          <NewDetailsView equipment={equipment} cleanedTypeName={equipment.equipmentCategory?.name ?? ''} />
        </IndependentParts>
      </ScreenScrollView>
    </Screen>
  );
}
