import { getNodesFromConnection } from '#/graphql/connections';
import type { Once } from '#/screen/useChange';
import { useFormBeginning } from '#/screen/useFormBeginning';
import { getChangedFields } from '#/screen/userChanges';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';
import { Facility_Equipment_FindEquipmentDocument as FindEquipment } from './useAddingOnce.generated';

/**
 * For adding equipment to a facility, of which there may be several of a kind: what is there with the same details,
 * and wasn't when the form opened, is the one that was added without an answer.
 */
export function useAddingOnce(facilityId: string) {
  const { beginning } = useFormBeginning(FindEquipment, { facilityId }, (data) => data.equipments);
  const formerIds = getNodesFromConnection(beginning)?.map(({ id }) => id) ?? [];

  return (variables: EquipmentVariables): Once => ({
    async isThere(ask) {
      const { equipments } = await ask(FindEquipment, { facilityId });
      const added = getNodesFromConnection(equipments)?.filter(({ id }) => !formerIds.includes(id)) ?? [];
      return added.some(
        (item) => Object.keys(getChangedFields(getStoredVariables(item), variables)).length === 0,
      );
    },
    isSingle: true,
  });
}
