import { Decimal } from 'decimal.js';

type Props = {
  /** A fraction: 1 is 100 %. */
  value?: number | string | null;
  decimalPlaces?: number;
  placeholder?: string;
};

/** A fraction as a percentage. It is bare text, so it belongs inside a text. */
export function Percentage({ value, decimalPlaces = 2, placeholder = '—' }: Props) {
  const fraction = Number(value);
  if (!fraction || !Number.isFinite(fraction)) return placeholder;
  return `${new Decimal(fraction).times(100).toFixed(decimalPlaces, Decimal.ROUND_HALF_UP)}%`;
}
