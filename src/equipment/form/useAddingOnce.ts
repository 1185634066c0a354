import { IncidentStatus } from '#/graphql/schema.generated';
import { getPhotoName } from '#/media/storedPhoto';
import { getChangedFields } from '#/screen/changedFields';
import type { Ask, Once } from '#/screen/changeRequests';
import { readAllPages } from '#/screen/readAllPages';
import { useFormerIds } from '#/screen/useFormerIds';
import { useInitialRecord } from '#/screen/useInitialRecord';
import { Facility_FacilityScreen_GetEquipmentForFacilityDocument as GetEquipment } from '../facilities/FacilityScreen.generated';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';

/** What tells equipment apart. Anything else may fail. */
const comparedFields = [
  'equipments.pageInfo',
  'equipments.edges.node.id',
  'equipments.edges.node.name',
  'equipments.edges.node.equipmentCategory.id',
  'equipments.edges.node.manufacturer',
  'equipments.edges.node.cost',
  'equipments.edges.node.historicalSpend',
  'equipments.edges.node.modelNo',
  'equipments.edges.node.serialNo',
  'equipments.edges.node.location',
  'equipments.edges.node.barCode',
  'equipments.edges.node.description',
  'equipments.edges.node.warrantyNotes',
  'equipments.edges.node.warrantyExpiresOn',
  'equipments.edges.node.mainImage',
  'equipments.edges.node.modelTagImage',
] as const;

/** Photos count as the same whatever signatures their addresses have, and texts without the blanks around them. */
const toComparable = (details: EquipmentVariables) =>
  Object.fromEntries(
    Object.entries(details).map(([field, value]) => [
      field,
      typeof value === 'string' ? value.trim() : value && getPhotoName(value),
    ]),
  );

/**
 * For adding equipment to a facility, of which there may be several of a kind: what is there with the same details,
 * and wasn't before the first attempt, is the one that was added without an answer.
 */
export function useAddingOnce(facilityId: string) {
  const largestPage = { facilityId, first: 100, incidentStatus: [IncidentStatus.Ongoing] };
  // Read while the user fills in the form, so that at most facilities nobody waits for it in the end.
  const { beginning } = useInitialRecord(GetEquipment, largestPage, 'equipments', [
    'edges.node.id',
    'pageInfo',
  ]);
  const { getFormerIds } = useFormerIds();

  const askForAll = (ask: Ask, firstPage?: typeof beginning) =>
    readAllPages(
      async (cursor) => (await ask(GetEquipment, { ...largestPage, cursor }, comparedFields)).equipments,
      firstPage,
    );

  return async (ask: Ask, variables: EquipmentVariables): Promise<Once> => {
    const formerIds = await getFormerIds(facilityId, () => askForAll(ask, beginning));
    const isSame = (item: EquipmentVariables) =>
      Object.keys(getChangedFields(toComparable(item), toComparable(variables))).length === 0;
    return {
      async isAlreadySaved(ask) {
        const added = (await askForAll(ask)).filter(({ id }) => !formerIds.includes(id));
        return added.map(getStoredVariables).some(isSame);
      },
      isSingle: true,
    };
  };
}
