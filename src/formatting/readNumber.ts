/** The mark between whole and part, as the locale writes it. */
const getDecimalMark = (locale: string): string => (1.5).toLocaleString(locale).charAt(1);

const numberAtStart = /^\s*(-?)\s*(?:[A-Z]{0,2}[$£€])?\s*((?:[\d.,'’]|\s(?=\d{3}))*)/;

const groupMarks = /[\s'’]/g;

/**
 * The number that a typed text begins with: "$1,250.50", "1,5" and "2h" are numbers to people. A leading
 * currency sign is skipped. A single comma or point is the decimal mark in every locale where three digits don't
 * follow it, or nothing but zeros stand before it; otherwise the locale decides. Nothing where no number stands at
 * the start.
 */
export function readNumber(text: string, locale: string): number | undefined {
  const [, sign = '', digits = ''] = numberAtStart.exec(text) ?? [];
  if (!/\d/.test(digits)) return undefined;

  const compact = digits.replace(groupMarks, '').replace(/[.,]+$/, '');
  const marks = compact.match(/[.,]/g) ?? [];
  const lastMark = marks.at(-1);
  const digitsAfter = lastMark ? compact.length - compact.lastIndexOf(lastMark) - 1 : 0;
  const isDecimal =
    new Set(marks).size === 2 ||
    (marks.length === 1 &&
      (digitsAfter !== 3 || /^0*[.,]/.test(compact) || lastMark === getDecimalMark(locale)));
  const decimalAt = isDecimal && lastMark ? compact.lastIndexOf(lastMark) : compact.length;
  const whole = compact.slice(0, decimalAt).replace(/[.,]/g, '');
  return Number(`${sign}${whole || 0}.${compact.slice(decimalAt + 1) || 0}`);
}

/** What follows the number that a text begins with, such as its unit; nothing where no number stands there. */
export function readAfterNumber(text: string): string {
  const [start = '', , digits = ''] = numberAtStart.exec(text) ?? [];
  return /\d/.test(digits) ? text.slice(start.length).trim() : '';
}

const groupedNumber = String.raw`\d{1,3}([.,'’\s])\d{3}(?:\1\d{3})*(?:(?!\1)[.,]\d*)?`;
const plainNumber = String.raw`\d*(?:[.,]\d*)?`;
const wholeNumber = new RegExp(
  String.raw`^\s*-?\s*(?:[A-Z]{0,2}[$£€])?\s*(?:${groupedNumber}|${plainNumber})\s*[$£€]?\s*$`,
);

/** The number that a text is as a whole, currency sign aside; nothing for "12 or so" and "1.500.00". */
export const readWholeNumber = (text: string, locale: string): number | undefined =>
  wholeNumber.test(text) ? readNumber(text, locale) : undefined;
