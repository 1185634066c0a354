import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { readWholeNumber } from '#/formatting/readNumber';
import type { Equipment } from '../useCurrentEquipment';

/** What the form of a piece of equipment holds. */
export type EquipmentDetails = {
  equipmentTypeId: string;
  /** The type as the form shows it. */
  equipmentType: string;
  /** The type's plain name, where the form shows "other". */
  equipmentTypeCleanedName: string;
  manufacturer: string;
  /** The manufacturer isn't in the list: its name is in `manufacturerField`. */
  otherManufacturer: boolean;
  manufacturerField: string;
  equipmentName: string;
  /** The name is the form's own, or none: it follows manufacturer and type. */
  isNameOpen: boolean;
  modelNumber: string;
  serialNumber: string;
  /** Addresses of uploaded photos. */
  mainImage: string;
  modelImage: string;
  equipmentLocationNotes: string;
  cost: string;
  historicalSpend: string;
  /** A calendar day, at its start on this device. */
  warrantyExpirationDate: Date | null;
  warrantyNotes: string;
  editableBarcode: string;
  description: string;
};

export type Uploads = { mainImage: boolean; modelTagImage: boolean };

/** Whether a name may still be replaced: it is empty, or the one that the form would give. */
function isReplaceable(name: string, details: EquipmentDetails): boolean {
  const { manufacturer, equipmentType, otherManufacturer } = details;
  return name === '' || name === (otherManufacturer ? equipmentType : `${manufacturer} - ${equipmentType}`);
}

/** Names the equipment after its manufacturer and type, where the user hasn't named it. */
export function prefillName(details: EquipmentDetails): EquipmentDetails {
  const { isNameOpen, manufacturer, equipmentTypeCleanedName, otherManufacturer } = details;
  if (!isNameOpen || !manufacturer || !equipmentTypeCleanedName) return details;
  return {
    ...details,
    equipmentName: otherManufacturer
      ? equipmentTypeCleanedName
      : `${manufacturer} - ${equipmentTypeCleanedName}`,
  };
}

/** The form's content for a stored piece of equipment, or for a new one. */
export function createDetails(equipment?: Equipment): EquipmentDetails {
  const type = equipment?.equipmentCategory;
  const details: EquipmentDetails = {
    equipmentTypeId: type?.id ?? '',
    equipmentType: type?.name ?? '',
    equipmentTypeCleanedName: type?.name ?? '',
    manufacturer: equipment?.manufacturer ?? '',
    otherManufacturer: false,
    manufacturerField: '',
    equipmentName: equipment?.name ?? '',
    isNameOpen: false,
    modelNumber: equipment?.modelNo ?? '',
    serialNumber: equipment?.serialNo ?? '',
    mainImage: equipment?.mainImage?.url ?? '',
    modelImage: equipment?.modelTagImage?.url ?? '',
    equipmentLocationNotes: equipment?.location ?? '',
    cost: equipment?.cost ?? '',
    historicalSpend: equipment?.historicalSpend ?? '',
    warrantyExpirationDate: DateHelper.parseTimestamp(equipment?.warrantyExpiresOn),
    warrantyNotes: equipment?.warrantyNotes ?? '',
    editableBarcode: equipment?.barCode ?? '',
    description: equipment?.description ?? '',
  };
  return prefillName({ ...details, isNameOpen: isReplaceable(details.equipmentName, details) });
}

/** The content after the user, or an upload that has ended, has changed some of it. */
export function changeDetails(
  details: EquipmentDetails,
  changed: Partial<EquipmentDetails>,
): EquipmentDetails {
  const next = { ...details, ...changed };
  if (changed.equipmentName !== undefined) {
    // A name that the form has given comes with its own word on that.
    return { ...next, isNameOpen: changed.isNameOpen ?? isReplaceable(next.equipmentName, next) };
  }
  const isRenamed =
    next.manufacturer !== details.manufacturer ||
    next.equipmentTypeCleanedName !== details.equipmentTypeCleanedName;
  return isRenamed ? prefillName(next) : next;
}

const getManufacturer = ({ otherManufacturer, manufacturerField, manufacturer }: EquipmentDetails) =>
  otherManufacturer ? manufacturerField : manufacturer;

/** An amount as the service takes it: null for none, nothing for a text that is no number. */
function writeAmount(text: string, stored: string | null | undefined, locale: string) {
  if (text === '') return null;
  return text === stored ? stored : readWholeNumber(text, locale)?.toFixed(2);
}

const toImage = (url: string | null | undefined) => (url ? { url } : null);

/**
 * A stored piece of equipment, as the service takes it back: it wants to be told of nearly all fields, whichever
 * have changed.
 */
export const getStoredVariables = (equipment: Equipment) => ({
  name: equipment.name ?? '',
  equipmentCategoryId: equipment.equipmentCategory?.id ?? '',
  manufacturer: equipment.manufacturer ?? '',
  cost: equipment.cost ?? null,
  historicalSpend: equipment.historicalSpend ?? null,
  modelNo: equipment.modelNo ?? '',
  serialNo: equipment.serialNo ?? '',
  location: equipment.location ?? '',
  barCode: equipment.barCode ?? '',
  description: equipment.description ?? '',
  warrantyNotes: equipment.warrantyNotes ?? '',
  warrantyExpiresOn: equipment.warrantyExpiresOn ?? null,
  mainImage: toImage(equipment.mainImage?.url),
  modelTagImage: toImage(equipment.modelTagImage?.url),
});

export type EquipmentVariables = ReturnType<typeof getStoredVariables>;

/**
 * What both saving a new piece of equipment and changing a stored one send. Nothing while something is missing:
 * then it can't be saved.
 */
export function getVariables(
  details: EquipmentDetails,
  locale: string,
  stored?: Equipment,
): EquipmentVariables | undefined {
  const { equipmentName, equipmentTypeId } = details;
  const manufacturer = getManufacturer(details);
  const cost = writeAmount(details.cost, stored?.cost, locale);
  const historicalSpend = writeAmount(details.historicalSpend, stored?.historicalSpend, locale);
  if (!equipmentName || !equipmentTypeId || !manufacturer) return undefined;
  if (cost === undefined || historicalSpend === undefined) return undefined;

  return {
    name: equipmentName,
    equipmentCategoryId: equipmentTypeId,
    manufacturer,
    cost,
    historicalSpend,
    modelNo: details.modelNumber,
    serialNo: details.serialNumber,
    location: details.equipmentLocationNotes,
    barCode: details.editableBarcode,
    description: details.description,
    warrantyNotes: details.warrantyNotes,
    warrantyExpiresOn:
      DateHelper.formatTimestamp(details.warrantyExpirationDate, TimestampFormat.ISO_DATE) || null,
    mainImage: toImage(details.mainImage),
    modelTagImage: toImage(details.modelImage),
  };
}
