import { addMonths } from 'date-fns/addMonths';
import { endOfDay } from 'date-fns/endOfDay';
import { parseTimestamp } from '#/formatting/dates';
import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';

/** If a user says that equipment is under warranty, this counts for so many months. */
const WARRANTY_EXPIRY_MONTHS = 6;

const lasts = (day: Date | null): boolean => day !== null && endOfDay(day).getTime() >= Date.now();

type Values = Pick<WorkOrderFormValues, 'isUnderWarranty' | 'equipment'>;

/** Whether the manufacturer may have to pay, according to the user or to the equipment's stored data. */
export function isUnderWarranty({ isUnderWarranty, equipment }: Values): boolean {
  if (isUnderWarranty) return true;
  if (!equipment || equipment === 'other') return false;
  const toldOn = equipment.hasWarranty ? parseTimestamp(equipment.warrantyInfoReceivedOn) : null;
  return (
    lasts(parseTimestamp(equipment.warrantyExpiresOn)) ||
    lasts(toldOn && addMonths(toldOn, WARRANTY_EXPIRY_MONTHS))
  );
}

/** Returns the answer that a work request shows after the user has chosen equipment. The user can change it. */
export function presumeWarranty(equipment: Values['equipment']): boolean {
  const wasReported =
    equipment !== 'other' && Boolean(equipment?.hasWarranty && equipment.shouldUpdateWarranty);
  return isUnderWarranty({ equipment, isUnderWarranty: wasReported });
}
