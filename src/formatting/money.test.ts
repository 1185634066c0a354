import { CurrencyFormatter, type CurrencyOptions } from './money';

const inFrench = (text: string) => text.replace(/\s/g, ' ');

test.each<[number | string, CurrencyOptions, string]>([
  [1234.5, { locale: 'en-US', currency: 'CAD' }, '$1,234.50'],
  ['1234.50', { locale: 'en-CA', currency: 'USD' }, '$1,234.50'],
  ['1234.50', { locale: 'en-US', currency: 'GBP' }, '£1,234.50'],
  ['', { locale: 'en-US', currency: 'CAD' }, '$0.00'],
  [-1234.5, { locale: 'en-US', currency: 'CAD' }, '-$1,234.50'],
  ['1234.50', { locale: 'fr-CA', currency: 'CAD' }, '$1 234,50'],
  [-20, { locale: 'fr-CA', currency: 'GBP' }, '-£20,00'],
  [1234, { locale: 'en-US', currency: 'CAD', minimumFractionDigits: 0 }, '$1,234'],
  [1234.5, { locale: 'en-US', currency: 'CAD', minimumFractionDigits: 0 }, '$1,234.5'],
  [1234.5, { locale: 'en-US', currency: 'CAD', maximumFractionDigits: 0 }, '$1,235'],
  [1.2345, { locale: 'en-US', currency: 'CAD', minimumFractionDigits: 3 }, '$1.235'],
  [1234.5, { locale: 'en-US', currency: 'CAD', maximumSignificantDigits: 2 }, '$1,200'],
  [1234.5, { locale: 'en-US', currency: 'CAD', notation: 'compact' }, '$1.2K'],
  [1234567, { locale: 'en-US', currency: 'GBP', notation: 'compact', maximumFractionDigits: 2 }, '£1.23M'],
  [1234.5, { locale: 'en-US', currency: 'CAD', hideCurrency: true }, '$1,234.50'],
])('%p is formatted with %p as %s', (value, options, text) => {
  expect(inFrench(new CurrencyFormatter(options).format(value))).toBe(text);
});
