export const currencyToSymbol = (currency?: string | null): string => (currency === 'GBP' ? '£' : '$');

export type CurrencyOptions = {
  currency: string;
  locale?: string;
  /** With 0, whole amounts have no cents. */
  minimumFractionDigits?: number;
  maximumFractionDigits?: number;
  minimumSignificantDigits?: number;
  maximumSignificantDigits?: number;
};

/** Formats money with the number format of a locale. The app's own symbol for the currency comes first. */
export class CurrencyFormatter {
  private readonly symbol: string;
  private readonly numbers: Intl.NumberFormat;

  constructor({ currency, locale, ...digits }: CurrencyOptions) {
    const { minimumFractionDigits = Math.min(2, digits.maximumFractionDigits ?? 2) } = digits;
    const { maximumFractionDigits = Math.max(2, minimumFractionDigits) } = digits;
    this.symbol = currencyToSymbol(currency);
    this.numbers = new Intl.NumberFormat(locale, { ...digits, minimumFractionDigits, maximumFractionDigits });
  }

  /** Also accepts decimal texts such as "1234.50", because the service sends amounts in this form. */
  format(value: number | string): string {
    const amount = Number(value);
    return `${amount < 0 ? '-' : ''}${this.symbol}${this.numbers.format(Math.abs(amount))}`;
  }
}
