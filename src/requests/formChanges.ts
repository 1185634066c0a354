import { VendorMatchListType } from '#/dispatch/vendors/vendorSelection';
import type { PointOfContact } from '#/workOrderForm/createPointOfContact';
import type { Equipment } from '#/workOrderForm/EquipmentField';
import { keepUntilChosen } from '#/workOrderForm/issue';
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
 * The request is for another facility. What was said of the former one, such as its door code or whom to ask there,
 * goes to nobody who works at the new one.
 */
export const withFacility = (
  values: Values,
  facility: Values['facility'],
  pointOfContact: PointOfContact | null,
  facilityAccessDetails = '',
): Values =>
  facility?.id === values.facility?.id
    ? values
    : {
        ...values,
        ...noVendor,
        ...nothingBroken,
        facility,
        pointOfContact,
        facilityAccessDetails,
        serviceCategory: null,
        teamMembers: [],
        internalAppointmentDate: undefined,
        expectedServiceTimeline: null,
        firstVisitSchedulingNotes: '',
      };

export const withCategory = (values: Values, serviceCategory: Values['serviceCategory']): Values =>
  serviceCategory === values.serviceCategory
    ? values
    : {
        ...values,
        ...noVendor,
        ...nothingBroken,
        issue: keepUntilChosen(values.issue, values.serviceCategory),
        serviceCategory,
      };

const getId = (equipment: Values['equipment']) => (equipment === 'other' ? 'other' : equipment?.id);

/** "other" is for what isn't in the list. */
export function withEquipment(values: Values, equipment: Equipment | 'other'): Values {
  if (getId(equipment) === getId(values.equipment)) return values;
  const isUnderWarranty =
    equipment !== 'other' && Boolean(equipment.hasWarranty) && equipment.shouldUpdateWarranty;
  return { ...values, equipment, issue: keepUntilChosen(values.issue, values.equipment), isUnderWarranty };
}

/** A scanned code tells the place, the trade and the machine at once. */
export function withScannedEquipment(
  values: Values,
  equipment: Equipment,
  facility: NonNullable<Values['facility']>,
  pointOfContact: PointOfContact | null,
): Values {
  if (equipment.id === getId(values.equipment)) return values;
  const placed = withCategory(withFacility(values, facility, pointOfContact), equipment.serviceCategory);
  return { ...placed, ...nothingBroken, equipment };
}

/** The vendors of a previous issue are offered only where there was one. */
export const withCallbackAnswer = (values: Values, isSuspectedCallback: boolean): Values => ({
  ...values,
  ...(!isSuspectedCallback && values.vendorMatchListType === VendorMatchListType.Callback && noVendor),
  isSuspectedCallback,
});
