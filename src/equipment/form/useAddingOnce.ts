import { useRef } from 'react';
import { getNodesFromConnection } from '#/graphql/connections';
import { getPhotoName } from '#/media/storedPhoto';
import type { Ask, Once } from '#/screen/changeRequests';
import { useFormBeginning } from '#/screen/useFormBeginning';
import { getChangedFields } from '#/screen/userChanges';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';
import { Facility_Equipment_FindEquipmentDocument as FindEquipment } from './useAddingOnce.generated';

/** Photos count as the same, whatever signatures their addresses have. */
const toComparable = ({ mainImage, modelTagImage, ...others }: EquipmentVariables) => ({
  ...others,
  mainImage: mainImage && getPhotoName(mainImage),
  modelTagImage: modelTagImage && getPhotoName(modelTagImage),
});

/**
 * For adding equipment to a facility, of which there may be several of a kind: what is there with the same details,
 * and wasn't before the first attempt, is the one that was added without an answer.
 */
export function useAddingOnce(facilityId: string) {
  // Read while the user fills in the form, so that nobody waits for it in the end.
  const { beginning } = useFormBeginning(FindEquipment, { facilityId }, 'equipments', ['edges.node.id']);
  const formerIds = useRef<string[]>(undefined);

  const askForIds = async (ask: Ask) => {
    const { equipments } = await ask(FindEquipment, { facilityId }, ['equipments.edges.node.id']);
    return getNodesFromConnection(equipments)?.map(({ id }) => id);
  };

  return async (ask: Ask, variables: EquipmentVariables): Promise<Once> => {
    formerIds.current ??=
      getNodesFromConnection(beginning)?.map(({ id }) => id) ?? (await askForIds(ask)) ?? [];
    return {
      async isThere(ask) {
        const { equipments } = await ask(FindEquipment, { facilityId });
        const added = getNodesFromConnection(equipments)?.filter(
          ({ id }) => !formerIds.current?.includes(id),
        );
        const isSame = (item: EquipmentVariables) =>
          Object.keys(getChangedFields(toComparable(item), toComparable(variables))).length === 0;
        return (added ?? []).map(getStoredVariables).some(isSame);
      },
      isSingle: true,
    };
  };
}
