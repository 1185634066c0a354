import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { EquipmentStatus } from '../schema.generated';
import { getFileUrl, getSampleKey } from '../storage';
import type { EquipmentType } from './equipmentTypes';
import type { createOrganizations, Facility } from './organizations';

/** A machine or an appliance at a facility. */
export type Equipment = {
  id: string;
  name: string;
  description: string;
  manufacturer: string;
  modelNo: string;
  serialNo: string;
  location: string;
  status: EquipmentStatus;
  equipmentCategory: EquipmentType | null;
  /** Amounts as decimal texts. */
  cost: string | null;
  historicalSpend: string | null;
  mainImage: { url: string } | null;
  modelTagImage: { url: string } | null;
  /** Calendar days, such as "2025-03-01". */
  installedOn: string | null;
  warrantyExpiresOn: string | null;
  warrantyNotes: string | null;
  facility: Facility;
  /** Sensors on the equipment. */
  devices: { id: string; name: string }[];
};

type Details = Partial<
  Pick<Equipment, 'name' | 'location' | 'historicalSpend' | 'warrantyNotes' | 'status'> & {
    /** Days from today until the warranty ends. */
    warranty: number;
    sensor: string;
  }
>;

type Sample = [type: string, manufacturer: string, modelNo: string, cost: number | null, details?: Details];

const harborStreet: Sample[] = [
  [
    'Combi Oven',
    'Northfire',
    'CX-102',
    18400,
    { location: 'Hot line, left of the pass', warranty: 210, historicalSpend: '1240.00' },
  ],
  [
    'Walk-In Cooler',
    'Glacier Works',
    'WI-8x10',
    12900,
    { location: 'Behind the kitchen', sensor: 'Cooler, upper shelf', warranty: -90 },
  ],
  [
    'Walk-In Freezer',
    'Glacier Works',
    'WF-6x8',
    14250,
    { location: 'Behind the kitchen', sensor: 'Freezer door' },
  ],
  ['Fryer', 'Northfire', 'FR-35', 2150, { name: 'Left Fryer', historicalSpend: '380.50' }],
  ['Fryer', 'Northfire', 'FR-35', 2150, { name: 'Right Fryer', historicalSpend: '2410.00' }],
  ['Flat-Top Grill', 'Ember & Sons', 'G-48', 4600],
  ['Range', 'Ember & Sons', 'R6-36', 3890, { location: 'Hot line' }],
  ['Convection Oven', 'Northfire', 'CV-20', 7300, { warrantyNotes: 'Parts only', warranty: 35 }],
  ['Steamer', 'Puddle Lane', 'ST-5', 5100],
  ['Dough Mixer', 'Millwright', 'M-60', 9800, { location: 'Bakery corner' }],
  ['Food Processor', 'Millwright', 'FP-12', 1450],
  ['Slicer', 'Millwright', 'S-300', 2700, { name: 'Meat Slicer', historicalSpend: '2700.00' }],
  ['Slicer', 'Millwright', 'S-250', 1900, { name: 'Cheese Slicer', status: 'DEACTIVATED' }],
  ['Holding Cabinet', 'Puddle Lane', 'HC-14', 3300],
  ['Toaster', 'Ember & Sons', 'T-4', null],
  ['Toaster', 'Ember & Sons', 'T-6', 520, { name: 'Conveyor Toaster' }],
  ['Reach-In Refrigerator', 'Frostbeam', 'RR-49', 3980, { name: 'Line Refrigerator' }],
  ['Reach-In Refrigerator', 'Frostbeam', 'RR-23', 2450, { name: 'Bar Refrigerator', location: 'Bar' }],
  ['Reach-In Freezer', 'Frostbeam', 'RF-49', 4420],
  ['Prep Table', 'Frostbeam', 'PT-60', 2880, { name: 'Salad Prep Table' }],
  ['Prep Table', 'Frostbeam', 'PT-48', 2610, { name: 'Sandwich Prep Table' }],
  ['Display Case', 'Glacier Works', 'DC-50', 6150, { name: 'Dessert Case', location: 'Next to the till' }],
  ['Display Case', 'Glacier Works', 'DC-36', 4980, { name: 'Drinks Case' }],
  ['Deck Oven', 'Millwright', 'DO-2', 16800],
  ['Food Processor', 'Millwright', 'FP-8', 990, { name: 'Small Food Processor' }],
];

const samples: Record<string, Sample[]> = {
  HBR: harborStreet,
  UNQ: harborStreet.slice(5, 9),
  LKS: [
    ...harborStreet.slice(3, 7),
    ['Reach-In Freezer', 'Frostbeam', 'RF-49', 4420, { sensor: 'Freezer, lower shelf' }],
  ],
  CAM: harborStreet.slice(23, 24),
  LTH: harborStreet.slice(9, 11),
};

export const manufacturers = [...new Set(harborStreet.map(([, manufacturer]) => manufacturer))].toSorted();

const toDay = (daysFromToday: number): string => daysAgo(-daysFromToday).slice(0, 10);

export function createEquipment(
  organizations: ReturnType<typeof createOrganizations>,
  types: EquipmentType[],
): Equipment[] {
  const facilities = Object.values(organizations).flatMap((organization) => organization.facilities);
  let key = 0;

  return facilities.flatMap((facility) =>
    (samples[facility.code] ?? []).map(([type, manufacturer, modelNo, cost, details = {}]): Equipment => {
      key += 1;
      const { warranty, sensor, ...given } = details;
      const isMain = facility.code === 'HBR';
      return {
        id: globalId('Equipment', key),
        name: type,
        description: '',
        manufacturer,
        modelNo,
        serialNo: `${modelNo.replace(/\W/g, '')}-${40_100 + key * 37}`,
        location: '',
        status: 'ACTIVE',
        equipmentCategory: types.find(({ name }) => name === type) ?? null,
        cost: cost?.toFixed(2) ?? null,
        historicalSpend: null,
        mainImage: isMain && key === 1 ? { url: getFileUrl(getSampleKey('oven.jpg')) } : null,
        modelTagImage: isMain && key === 1 ? { url: getFileUrl(getSampleKey('type-plate.jpg')) } : null,
        installedOn: toDay(-400 - key * 20),
        warrantyNotes: null,
        warrantyExpiresOn: warranty === undefined ? null : toDay(warranty),
        facility,
        devices: sensor ? [{ id: globalId('Device', key), name: sensor }] : [],
        ...given,
      };
    }),
  );
}
