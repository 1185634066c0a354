import type { Equipment } from '#/workOrderForm/EquipmentField';
import type { WorkOrderFormValues as Values } from '#/workOrderForm/WorkOrderFormContextProvider';

/** The vendor was chosen for one place and one trade: another job needs another choice. */
const noVendor = {
  vendorMatch: null,
  vendorMatchListType: null,
  cyovData: undefined,
  dispatchNote: null,
  isCustomDispatchNote: null,
} satisfies Partial<Values>;

/** Nothing is known yet of what is broken. */
const nothingBroken = { equipment: null, issue: null, isUnderWarranty: false } satisfies Partial<Values>;

/**
 * The request is for another facility. What was said of the former one, such as its door code, goes to nobody
 * who works at the new one.
 */
export const withFacility = (
  values: Values,
  facility: Values['facility'],
  facilityAccessDetails = '',
): Values =>
  facility?.id === values.facility?.id
    ? values
    : {
        ...values,
        ...noVendor,
        ...nothingBroken,
        facility,
        facilityAccessDetails,
        serviceCategory: null,
        teamMembers: [],
        internalAppointmentDate: undefined,
        expectedServiceTimeline: null,
      };

/** What was typed of an issue before its category and its equipment were known holds for the first of each. */
export const withCategory = (values: Values, serviceCategory: Values['serviceCategory']): Values =>
  serviceCategory === values.serviceCategory
    ? values
    : {
        ...values,
        ...noVendor,
        ...nothingBroken,
        issue: values.serviceCategory ? null : values.issue,
        serviceCategory,
      };

const getId = (equipment: Values['equipment']) => (equipment === 'other' ? 'other' : equipment?.id);

/** "other" is for what isn't in the list. */
export function withEquipment(values: Values, equipment: Equipment | 'other'): Values {
  if (getId(equipment) === getId(values.equipment)) return values;
  const isUnderWarranty =
    equipment !== 'other' && Boolean(equipment.hasWarranty) && equipment.shouldUpdateWarranty;
  return { ...values, equipment, issue: values.equipment ? null : values.issue, isUnderWarranty };
}

/** A scanned code tells the place, the trade and the machine at once. */
export function withScannedEquipment(
  values: Values,
  equipment: Equipment,
  facility: NonNullable<Values['facility']>,
): Values {
  if (equipment.id === getId(values.equipment)) return values;
  const placed = withCategory(withFacility(values, facility), equipment.serviceCategory);
  return { ...placed, ...nothingBroken, equipment };
}
