import { useRef } from 'react';
import { getNodesFromConnection } from '#/graphql/connections';
import type { Ask, Once } from '#/screen/useChange';
import { useFormBeginning } from '#/screen/useFormBeginning';
import { getChangedFields } from '#/screen/userChanges';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';
import { Facility_Equipment_FindEquipmentDocument as FindEquipment } from './useAddingOnce.generated';

/**
 * For adding equipment to a facility, of which there may be several of a kind: what is there with the same details,
 * and wasn't before, is the one that was added without an answer.
 */
export function useAddingOnce(facilityId: string) {
  const { beginning } = useFormBeginning(FindEquipment, { facilityId }, (data) => data.equipments);
  const formerIds = useRef<string[]>(undefined);

  return async (ask: Ask, variables: EquipmentVariables): Promise<Once> => {
    const find = async () => (await ask(FindEquipment, { facilityId })).equipments;
    // Without knowing what was there before, nothing is sent: one like it would be taken for the new one.
    formerIds.current ??= getNodesFromConnection(beginning ?? (await find()))?.map(({ id }) => id);
    const former = formerIds.current ?? [];
    return {
      async isThere() {
        const added = getNodesFromConnection(await find())?.filter(({ id }) => !former.includes(id)) ?? [];
        return added.some(
          (item) => Object.keys(getChangedFields(getStoredVariables(item), variables)).length === 0,
        );
      },
    };
  };
}
