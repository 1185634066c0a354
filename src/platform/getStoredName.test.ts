import { getStoredName } from './getStoredName';

test.each([
  ['report.docx', 'report.docx'],
  ['50% off.docx', '50% off.docx'],
  ['../../x.txt', 'x.txt'],
  ['folder/report.docx', 'report.docx'],
  ['.profile', 'profile'],
  ['a\u0000b\r\n.txt', 'ab.txt'],
  ['\u0007..', 'file'],
  ['', 'file'],
  ['.', 'file'],
  ['..', 'file'],
  ['folder/', 'file'],
])('%j is stored as %j', (label, name) => {
  expect(getStoredName(label)).toBe(name);
});

test.each([
  ['letters', `${'a'.repeat(300)}.docx`, `${'a'.repeat(250)}.docx`],
  ['characters of three bytes', `${'報'.repeat(100)}.pdf`, `${'報'.repeat(83)}.pdf`],
  ['characters in its extension', `a.${'b'.repeat(300)}`, `a.${'b'.repeat(253)}`],
])('a name with too many %s is shortened to 255 bytes', (_, label, name) => {
  expect(getStoredName(label)).toBe(name);
});
