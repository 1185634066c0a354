import {
  DeviceDataInputTimescale,
  ExpectedServiceTimeline,
  ServiceType,
  VendorDocumentEnum,
  VendorTier,
  WorkOrderCancellationReason,
} from './schema.generated';

// Screens use these names, and some list all members of an enum. Other settings of the generator would break them.
it('names the members of an enum after their values', () => {
  expect(ExpectedServiceTimeline.Within_7Days).toBe('WITHIN_7_DAYS');
  expect(VendorTier.VendorTier_1).toBe('VENDOR_TIER_1');
  expect(DeviceDataInputTimescale.Last_24Hours).toBe('LAST_24_HOURS');
  expect(VendorDocumentEnum.TaxW9).toBe('TAX_W9');
});

it('keeps the members of an enum in the order of the schema', () => {
  expect(Object.values(ServiceType)).toEqual(['PREVENTIVE_MAINTENANCE', 'REPAIR']);
  expect(Object.values(WorkOrderCancellationReason).slice(5, 7)).toEqual([
    'NO_AVAILABLE_VENDORS',
    'NOT_REQUESTED',
  ]);
});
