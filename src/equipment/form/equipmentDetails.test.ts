import { changeDetails, createDetails, type EquipmentDetails, getVariables } from './equipmentDetails';

const fryer = { equipmentTypeId: '7', equipmentType: 'Fryer', equipmentTypeCleanedName: 'Fryer' };
const other = { manufacturer: 'Other / Not found', otherManufacturer: true };

const getName = (details: EquipmentDetails, ...changes: Partial<EquipmentDetails>[]) =>
  changes.reduce(changeDetails, details).equipmentName;

test('the name is composed of manufacturer and type until the user enters one', () => {
  const empty = createDetails();
  expect(getName(empty, fryer)).toBe('');
  expect(getName(empty, fryer, { manufacturer: 'Acme' })).toBe('Acme - Fryer');
  expect(getName(empty, fryer, { manufacturer: 'Acme' }, { manufacturer: 'Bolt' })).toBe('Bolt - Fryer');
  expect(getName(empty, fryer, { manufacturer: 'Acme' }, other)).toBe('Fryer');
  expect(getName(empty, { equipmentName: 'Old one' }, fryer, { manufacturer: 'Acme' })).toBe('Old one');
  expect(getName(empty, { equipmentName: 'Old one' }, { equipmentName: '' }, fryer, other)).toBe('Fryer');

  const equipmentCategory = { id: '7', name: 'Fryer', taxonomyNode: null };
  const stored = { id: '1', manufacturer: 'Acme', equipmentCategory };
  const change = { manufacturer: 'Bolt' };
  expect(getName(createDetails({ ...stored, name: '' }))).toBe('Acme - Fryer');
  expect(getName(createDetails({ ...stored, name: 'Acme - Fryer' }), change)).toBe('Bolt - Fryer');
  expect(getName(createDetails({ ...stored, name: 'Left fryer' }), change)).toBe('Left fryer');
});

test.each([
  ['', null],
  ['12.5', '12.50'],
  ['0', '0.00'],
  ['99.999', '100.00'],
  ['$1,250', '1250.00'],
  // An unchanged cost keeps its stored format.
  ['18400.0000', '18400.0000'],
])('a cost of "%s" is sent as %s', (cost, sent) => {
  const details = { ...createDetails(), ...fryer, manufacturer: 'Acme', equipmentName: 'Fryer', cost };
  expect(getVariables(details, 'en-US', { id: '1', cost: '18400.0000' })?.cost).toBe(sent);
});

test("equipment can't be saved while a required value is missing or an amount isn't a number", () => {
  const details = { ...createDetails(), ...fryer, manufacturer: 'Acme', equipmentName: 'Fryer' };
  const canSend = (changed: Partial<EquipmentDetails>) =>
    getVariables({ ...details, ...changed }, 'en-US') !== undefined;

  expect(canSend({})).toBe(true);
  expect(canSend({ equipmentName: '' })).toBe(false);
  expect(canSend({ equipmentTypeId: '' })).toBe(false);
  expect(canSend({ manufacturer: '' })).toBe(false);
  expect(canSend({ cost: 'a lot' })).toBe(false);
  expect(canSend({ historicalSpend: '12 or so' })).toBe(false);
  expect(canSend(other)).toBe(false);
  expect(getVariables({ ...details, ...other, manufacturerField: 'Bolt' }, 'en-US')?.manufacturer).toBe(
    'Bolt',
  );
});

test('the warranty date is shown and sent as it was stored', () => {
  const stored = { id: '1', name: 'Fryer', manufacturer: 'Acme', warrantyExpiresOn: '2025-03-01' };
  const details = { ...createDetails(stored), ...fryer };
  expect(details.warrantyExpirationDate?.getDate()).toBe(1);
  expect(getVariables(details, 'en-US', stored)?.warrantyExpiresOn).toBe('2025-03-01');
  const without = { ...details, warrantyExpirationDate: null };
  expect(getVariables(without, 'en-US', stored)?.warrantyExpiresOn).toBeNull();
});
