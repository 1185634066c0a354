import { IncidentStatus } from '#/graphql/schema.generated';
import { getPhotoName } from '#/media/storedPhoto';
import { getChangedFields } from '#/screen/changedFields';
import type { Ask, Once } from '#/screen/changeRequests';
import { readAllPages } from '#/screen/readAllPages';
import { useFormerIds } from '#/screen/useFormerIds';
import { useInitialRecord } from '#/screen/useInitialRecord';
import { Facility_FacilityScreen_GetEquipmentForFacilityDocument as GetEquipment } from '../facilities/FacilityScreen.generated';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';

/** The fields that the check for duplicates compares. It works even if other fields fail. */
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

/** Ignores the signatures in the addresses of photos, and spaces around texts. */
const toComparable = (details: EquipmentVariables) =>
  Object.fromEntries(
    Object.entries(details).map(([field, value]) => [
      field,
      typeof value === 'string' ? value.trim() : value && getPhotoName(value),
    ]),
  );

/**
 * Prevents equipment from being added twice after a lost response. A facility may have identical pieces, so the check
 * considers only those that were added since the first attempt.
 */
export function useAddingOnce(facilityId: string) {
  const largestPage = { facilityId, first: 100, incidentStatus: [IncidentStatus.Ongoing] };
  // The first page is read while the user fills in the form. Most facilities have no more, so nobody waits for it
  // later.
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
