import { cleanPhoneNumberForSMS, formatPhoneNumber, formatPhoneNumberE164 } from './phone';

test.each([
  ['+14165551234', 'en-CA', '(416) 555-1234'],
  ['+14165551234', 'en-US', '+1 416 555 1234'],
  ['+442079460958', 'en-GB', '020 7946 0958'],
  ['+442079460958', 'fr-CA', '+44 20 7946 0958'],
  ['4165551234', 'en-GB', '(416) 555-1234'],
  ['4165551234,22,3', 'en-US', '(416) 555-1234 ext 22 ext 3'],
  ['+14165551234,22,3', 'en-US', '+1 (416) 555-1234 ext 22 ext 3'],
  ['555-1234', 'en-US', '555-1234'],
  ['ask at the till', 'en-US', 'ask at the till'],
  ['', 'en-US', ''],
  [null, 'en-US', ''],
])('%p is shown in %s as "%s"', (phone, locale, text) => {
  expect(formatPhoneNumber(phone, locale)).toBe(text);
});

test.each([
  ['(416) 555-1234', 'en-CA', '+14165551234'],
  ['212 555 0123', 'en-US', '+12125550123'],
  ['020 7946 0958', 'en-GB', '+442079460958'],
  ['+44 20 7946 0958', 'en-US', '+442079460958'],
  ['(416) 555-1234 ext. 22', 'en-CA', '+14165551234,22'],
  ['020 7946 0958 x22', 'en-GB', '+442079460958,22'],
  ['416 555 1234, 22', 'en-CA', '+14165551234,22'],
  ['+14165551234,22,3', 'en-US', '+14165551234,22,3'],
  ['', 'en-US', ''],
])('%p, entered in %s, is stored as "%s"', (phone, locale, text) => {
  expect(formatPhoneNumberE164(phone, locale)).toBe(text);
});

test.each(['ask at the till', '12', '212 555 012'])('%p is refused', (text) => {
  expect(() => formatPhoneNumberE164(text, 'en-US')).toThrow();
});

test.each([
  ['(416) 555-1234', 'sms:+14165551234'],
  ['+44 20 7946 0958', 'sms:+442079460958'],
  ['+14165551234,22', 'sms:+14165551234'],
  ['', 'sms:+1'],
])('a message to %p goes to %s', (phone, address) => {
  expect(cleanPhoneNumberForSMS(phone)).toBe(address);
});
