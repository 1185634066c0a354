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
  [`${'a'.repeat(300)}.docx`, `${'a'.repeat(250)}.docx`],
  // Each of these characters has three bytes.
  [`${'報'.repeat(100)}.pdf`, `${'報'.repeat(83)}.pdf`],
  [`a.${'b'.repeat(300)}`, `a.${'b'.repeat(253)}`],
])('%j is stored as %j', (label, name) => {
  expect(getStoredName(label)).toBe(name);
});
