import { createPointOfContact, isValid } from './createPointOfContact';

const user = { id: 'ada', firstName: 'Ada', lastName: 'Okafor' };

test.each([
  [
    'a member stored on a work order',
    { id: '1', user, fullName: null },
    { user, fullName: '', isOther: false },
  ],
  [
    'a contact outside of the organization',
    { id: '1', user: null, fullName: 'Night porter', phoneNumber: '+14165550100' },
    { fullName: 'Night porter', phoneNumber: '+14165550100', isOther: true },
  ],
  ['the user who makes a request', { user }, { user, fullName: '', isOther: false }],
  ['nobody', {}, { fullName: '', isOther: false }],
])('creates a point of contact for %s', (_, source, contact) => {
  expect(createPointOfContact(source)).toEqual(contact);
});

test.each([
  [{}, false],
  [{ isOther: true }, false],
  [{ isOther: true, fullName: 'Front desk' }, true],
  [{ isOther: true, phoneNumber: '+12125550190' }, true],
  [{ user: { id: 'u1', firstName: 'Maya', lastName: 'Torres' } }, true],
])('whether a vendor can reach the contact %j: %s', (contact, expected) => {
  expect(isValid({ ...createPointOfContact({}), ...contact })).toBe(expected);
});
