export const currencyToSymbol = (currency?: string | null): string => (currency === 'GBP' ? '£' : '$');

export type CurrencyOptions = {
  currency: string;
  locale?: string;
  /** 0 drops the cents of whole amounts. */
  minimumFractionDigits?: number;
  maximumFractionDigits?: number;
  minimumSignificantDigits?: number;
  maximumSignificantDigits?: number;
};

/** Writes money as the locale writes numbers, with the app's own symbol of the currency in front. */
export class CurrencyFormatter {
  private readonly symbol: string;
  private readonly numbers: Intl.NumberFormat;

  constructor({ currency, locale, ...digits }: CurrencyOptions) {
    const { minimumFractionDigits = Math.min(2, digits.maximumFractionDigits ?? 2) } = digits;
    const { maximumFractionDigits = Math.max(2, minimumFractionDigits) } = digits;
    this.symbol = currencyToSymbol(currency);
    this.numbers = new Intl.NumberFormat(locale, { ...digits, minimumFractionDigits, maximumFractionDigits });
  }

  /** The service sends amounts as decimal texts, "1234.50". */
  format(value: number | string): string {
    const amount = Number(value);
    return `${amount < 0 ? '-' : ''}${this.symbol}${this.numbers.format(Math.abs(amount))}`;
  }
}
