import { getAddress } from './address';

const facility = {
  address: '12 Mill Street',
  addressLine2: '',
  cityName: 'Toronto',
  province: { name: 'Ontario' },
  postalCode: 'M5A 3C4',
};

test.each([
  ['city_province_postal_code', 'Toronto, Ontario, M5A 3C4', 'Toronto, Ontario, M5A 3C4'],
  ['street_address', '12 Mill Street', '12 Mill Street, Unit 4'],
  ['street_address_city', '12 Mill Street, Toronto', '12 Mill Street, Unit 4 Toronto'],
  ['street_address_postal_code', '12 Mill Street M5A 3C4', '12 Mill Street, Unit 4 M5A 3C4'],
] as const)('%s', (kind, withoutSecondLine, withSecondLine) => {
  expect(getAddress(facility, kind)).toBe(withoutSecondLine);
  expect(getAddress({ ...facility, addressLine2: 'Unit 4' }, kind)).toBe(withSecondLine);
  expect(getAddress({ ...facility, postalCode: null }, kind)).toBe('');
});
