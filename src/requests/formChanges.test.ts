import { ServiceCategory } from '#/graphql/schema.generated';
import type { Equipment } from '#/workOrderForm/EquipmentField';
import { emptyValues, type WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import { withCategory, withEquipment, withFacility, withScannedEquipment } from './formChanges';

const createFacility = (id: string) => ({ id, accessInfo: null }) as WorkOrderFormValues['facility'] & object;

const cooler = {
  id: 'cooler',
  serviceCategory: ServiceCategory.Refrigeration,
  hasWarranty: true,
  shouldUpdateWarranty: true,
} as Equipment;

const filled = {
  ...emptyValues,
  facility: createFacility('harbor'),
  facilityAccessDetails: 'Door code 1234',
  serviceCategory: ServiceCategory.Plumbing,
  equipment: 'other',
  issue: { symptom: null, taxonomyNodeId: null, customTitle: 'Drips' },
  isUnderWarranty: true,
  description: 'Since noon',
  vendorMatch: { vendor: { id: 'v' } },
  vendorMatchListType: 'ALL',
  cyovData: { listIndex: 1 },
  dispatchNote: 'Hello',
  teamMembers: [{ id: 'u' }],
  internalAppointmentDate: '2026-12-24',
  expectedServiceTimeline: { key: 'ASAP' },
} as unknown as WorkOrderFormValues;

const noVendor = { vendorMatch: null, vendorMatchListType: null, cyovData: undefined, dispatchNote: null };
const noStaff = { teamMembers: [], internalAppointmentDate: undefined, expectedServiceTimeline: null };
const nothingBroken = { equipment: null, issue: null, isUnderWarranty: false };

test.each<[string, WorkOrderFormValues, Partial<WorkOrderFormValues>]>([
  [
    'another facility gets neither the door code nor the vendor of the former one',
    withFacility(filled, createFacility('lakeside')),
    { ...noVendor, ...noStaff, ...nothingBroken, facilityAccessDetails: '', serviceCategory: null },
  ],
  [
    'another category needs another vendor, at the same door',
    withCategory(filled, ServiceCategory.Electrical),
    {
      ...noVendor,
      ...nothingBroken,
      facilityAccessDetails: 'Door code 1234',
      teamMembers: filled.teamMembers,
    },
  ],
  [
    'equipment brings its own warranty',
    withEquipment(filled, cooler),
    { equipment: cooler, issue: null, isUnderWarranty: true, vendorMatch: filled.vendorMatch },
  ],
  [
    'a scanned machine elsewhere',
    withScannedEquipment(filled, cooler, createFacility('lakeside')),
    {
      ...noVendor,
      ...noStaff,
      facilityAccessDetails: '',
      serviceCategory: ServiceCategory.Refrigeration,
      equipment: cooler,
      issue: null,
      isUnderWarranty: false,
    },
  ],
])('%s', (_, values, expected) => {
  expect(values).toMatchObject(expected);
  expect(values.description).toBe('Since noon');
});

test('a typed title outlives the choice of the category that a work order lacked', () => {
  const { issue } = filled;
  const withoutCategory = { ...filled, serviceCategory: null };
  const triaged = withEquipment(withCategory(withoutCategory, ServiceCategory.Refrigeration), cooler);
  expect(triaged).toMatchObject({ equipment: cooler, issue });
  expect(withEquipment(triaged, 'other').issue).toBeNull();
});

test('choosing the same once more loses nothing', () => {
  expect(withFacility(filled, createFacility('harbor'))).toBe(filled);
  expect(withCategory(filled, ServiceCategory.Plumbing)).toBe(filled);
  expect(withEquipment(filled, 'other')).toBe(filled);
});
