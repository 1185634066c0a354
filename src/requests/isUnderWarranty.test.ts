import { addMonths } from 'date-fns/addMonths';
import { subDays } from 'date-fns/subDays';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import type { Equipment } from '#/workOrderForm/EquipmentField';
import { isUnderWarranty, presumeWarranty } from './isUnderWarranty';

const toDay = (date: Date) => formatTimestamp(date, TimestampFormat.ISO_DATE);
const today = new Date();
const halfYearAgo = addMonths(today, -6);

test.each<[string, boolean, Partial<Equipment>]>([
  ['ends today', true, { warrantyExpiresOn: toDay(today) }],
  ['ended yesterday', false, { warrantyExpiresOn: toDay(subDays(today, 1)) }],
  ['was reported this month', true, { hasWarranty: true, warrantyInfoReceivedOn: toDay(today) }],
  [
    'was reported more than six months ago',
    false,
    { hasWarranty: true, warrantyInfoReceivedOn: toDay(subDays(halfYearAgo, 4)) },
  ],
  ['was denied this month', false, { hasWarranty: false, warrantyInfoReceivedOn: toDay(today) }],
])('if the warranty %s, the answer "Yes" is preselected: %s', (_, expected, details) => {
  const equipment = { id: 'oven', ...details } as Equipment;
  expect(isUnderWarranty({ equipment, isUnderWarranty: false })).toBe(expected);
  expect(presumeWarranty(equipment)).toBe(expected);
});
