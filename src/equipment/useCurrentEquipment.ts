import { useFragment } from '@apollo/client/react';
import {
  type Facility_EditEquipmentScreen_EquipmentDetailsFragment as Details,
  Facility_EditEquipmentScreen_EquipmentDetailsFragmentDoc,
} from './equipmentDetails.generated';

/** A piece of equipment, with as much of it as the screen before has loaded. */
export type Equipment = Partial<Omit<Details, 'facility'>> & { id: string; facility?: { id: string } };

/** The equipment that a screen was opened with, as it is since the last change. */
export function useCurrentEquipment(equipment: Equipment): Equipment {
  const { data, complete } = useFragment({
    fragment: Facility_EditEquipmentScreen_EquipmentDetailsFragmentDoc,
    fragmentName: 'Facility_EditEquipmentScreen_EquipmentDetails',
    from: { __typename: 'EquipmentNode', id: equipment.id },
  });
  return complete ? { ...equipment, ...(data as Details) } : equipment;
}
