import type { CurrencyOptions } from './money';
import { useCurrencyFormatter } from './useCurrencyFormatter';

type Props = {
  value: number | string;
  options?: Partial<CurrencyOptions>;
};

/** An amount of money, for use inside a text. */
export function Currency({ value, options }: Props) {
  return useCurrencyFormatter(options)(value);
}
