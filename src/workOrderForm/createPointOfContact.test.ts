import { createPointOfContact } from './createPointOfContact';

const user = { id: 'ada', firstName: 'Ada', lastName: 'Okafor' };

test.each([
  [
    'a member stored on a work order',
    { id: '1', user, fullName: null },
    { user, fullName: '', isOther: false },
  ],
  [
    'somebody else stored on one',
    { id: '1', user: null, fullName: 'Night porter', phoneNumber: '+14165550100' },
    { fullName: 'Night porter', phoneNumber: '+14165550100', isOther: true },
  ],
  ['the user who makes a request', { user }, { user, fullName: '', isOther: false }],
  ['nobody', {}, { fullName: '', isOther: false }],
])('begins with %s', (_, source, contact) => {
  expect(createPointOfContact(source)).toEqual(contact);
});
