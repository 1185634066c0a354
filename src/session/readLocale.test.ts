import { readLocale } from './readLocale';

test.each([
  ['en-GB', 'en-GB'],
  ['en_GB', 'en-GB'],
  ['English (US)', 'en-US'],
  ['', 'en-US'],
  [null, 'en-US'],
])('a locale stored as %j is read as %s', (text, locale) => {
  expect(readLocale(text)).toBe(locale);
});
