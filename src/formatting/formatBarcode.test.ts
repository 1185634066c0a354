import { formatBarcode } from './formatBarcode';

test.each([
  ['abcd1234efg', 'abcd1234efg'],
  ['abcd1234efgh', '1234-EFGH'],
])('the code %s is shown as %s', (code, text) => expect(formatBarcode(code)).toBe(text));
