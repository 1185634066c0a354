import { Decimal } from 'decimal.js';

type Props = {
  /** A fraction: 1 is 100 %. */
  value?: number | string | null;
  decimalPlaces?: number;
  placeholder?: string;
};

/** Shows a fraction as a percentage. It renders only a string, so put it into a `Text`. */
export function Percentage({ value, decimalPlaces = 2, placeholder = '—' }: Props) {
  const fraction = Number(value);
  if (!fraction || !Number.isFinite(fraction)) return placeholder;
  return `${new Decimal(fraction).times(100).toFixed(decimalPlaces, Decimal.ROUND_HALF_UP)}%`;
}
