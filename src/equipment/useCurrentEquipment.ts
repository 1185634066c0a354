import { useFragment } from '@apollo/client/react';
import {
  type Facility_EditEquipmentScreen_EquipmentDetailsFragment as Details,
  Facility_EditEquipmentScreen_EquipmentDetailsFragmentDoc,
} from './equipmentDetails.generated';

/** A piece of equipment with the fields that the previous screen has loaded. */
export type Equipment = Partial<Omit<Details, 'facility'>> & { id: string };

/** Returns the equipment with which a screen was opened, updated from the cache after each change. */
export function useCurrentEquipment(equipment: Equipment): Equipment {
  const { data, complete } = useFragment({
    fragment: Facility_EditEquipmentScreen_EquipmentDetailsFragmentDoc,
    fragmentName: 'Facility_EditEquipmentScreen_EquipmentDetails',
    from: { __typename: 'EquipmentNode', id: equipment.id },
  });
  return complete ? { ...equipment, ...(data as Details) } : equipment;
}
