export const currencyToSymbol = (currency?: string | null): string => (currency === 'GBP' ? '£' : '$');

export type CurrencyOptions = {
  currency: string;
  locale?: string;
  /** With "compact", large amounts are short, as in "$1.2K". */
  notation?: Intl.NumberFormatOptions['notation'];
  /** Asks for "$" instead of "CA$". The app's own symbols never name the country, so both look the same. */
  hideCurrency?: boolean;
  /** With 0, whole amounts have no cents. */
  minimumFractionDigits?: number;
  maximumFractionDigits?: number;
  minimumSignificantDigits?: number;
  maximumSignificantDigits?: number;
};

/** Amounts have two decimal places, unless the options say otherwise. */
function getFractionDigits(options: Partial<CurrencyOptions>) {
  const { notation, minimumFractionDigits: minimum, maximumFractionDigits: maximum } = options;
  // The number format itself rounds a compact amount, to two digits or to a whole number.
  if (notation === 'compact' && minimum === undefined && maximum === undefined) return {};
  const minimumFractionDigits = minimum ?? Math.min(2, maximum ?? 2);
  return { minimumFractionDigits, maximumFractionDigits: maximum ?? Math.max(2, minimumFractionDigits) };
}

/** Formats money with the number format of a locale. The app's own symbol for the currency comes first. */
export class CurrencyFormatter {
  private readonly symbol: string;
  private readonly numbers: Intl.NumberFormat;

  constructor({ currency, locale, ...options }: CurrencyOptions) {
    this.symbol = currencyToSymbol(currency);
    this.numbers = new Intl.NumberFormat(locale, { ...options, ...getFractionDigits(options) });
  }

  /** Also accepts decimal texts such as "1234.50", because the service sends amounts in this form. */
  format(value: number | string): string {
    const amount = Number(value);
    return `${amount < 0 ? '-' : ''}${this.symbol}${this.numbers.format(Math.abs(amount))}`;
  }
}
