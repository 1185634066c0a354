import { IncidentStatus } from '#/graphql/schema.generated';
import { getPhotoName } from '#/media/storedPhoto';
import { getChangedFields } from '#/screen/changedFields';
import type { Ask, Once } from '#/screen/changeRequests';
import { readAllPages } from '#/screen/readAllPages';
import { useInitialRecord } from '#/screen/useInitialRecord';
import { Facility_FacilityScreen_GetEquipmentForFacilityDocument as GetEquipment } from '../facilities/FacilityScreen.generated';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';

/** The fields that tell equipment apart. If any other field can't be read, that doesn't matter. */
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

/** Ignores the signatures in the addresses of photos, and blanks at both ends of a text. */
const toComparable = (details: EquipmentVariables) =>
  Object.fromEntries(
    Object.entries(details).map(([field, value]) => [
      field,
      typeof value === 'string' ? value.trim() : value && getPhotoName(value),
    ]),
  );

/**
 * Adds equipment to a facility once. A facility may have several pieces with the same details, so an attempt was saved
 * only if there is a piece that wasn't there before the attempt.
 */
export function useAddingOnce(facilityId: string) {
  const largestPage = { facilityId, first: 100, incidentStatus: [IncidentStatus.Ongoing] };
  // Reads the first page while the user fills in the form. Most facilities have no second page, so the user doesn't
  // wait.
  const { initialRecord } = useInitialRecord(GetEquipment, largestPage, 'equipments');

  const askForAll = (ask: Ask, firstPage?: typeof initialRecord) =>
    readAllPages(
      async (cursor) => (await ask(GetEquipment, { ...largestPage, cursor }, comparedFields)).equipments,
      firstPage,
    );

  return (variables: EquipmentVariables): Once => {
    const isSame = (item: EquipmentVariables) =>
      Object.keys(getChangedFields(toComparable(item), toComparable(variables))).length === 0;
    return {
      readExisting: (ask) => askForAll(ask, initialRecord),
      async isAlreadySaved(ask, { existingIds }) {
        const added = (await askForAll(ask)).filter(({ id }) => !existingIds.includes(id));
        return added.map(getStoredVariables).some(isSame);
      },
      isSingle: true,
    };
  };
}
