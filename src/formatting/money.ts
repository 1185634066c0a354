export const currencyToSymbol = (currency?: string | null): string => (currency === 'GBP' ? '£' : '$');

export type CurrencyOptions = {
  currency: string;
  locale?: string;
  /** With "compact", large amounts are short, as in "$1.2K". */
  notation?: Intl.NumberFormatOptions['notation'];
  /** Changes nothing, because the app's own symbols never name the country, as "CA$" does. */
  hideCurrency?: boolean;
  /** With 0, whole amounts have no cents. */
  minimumFractionDigits?: number;
  maximumFractionDigits?: number;
  minimumSignificantDigits?: number;
  maximumSignificantDigits?: number;
};

/** By default, amounts have two decimal places. The number format itself rounds compact amounts. */
function getDefaultDigits(options: Partial<CurrencyOptions>): Intl.NumberFormatOptions {
  const { notation, minimumFractionDigits = 2, maximumFractionDigits = 2 } = options;
  if (notation === 'compact') return {};
  return {
    minimumFractionDigits: Math.min(2, maximumFractionDigits),
    maximumFractionDigits: Math.max(2, minimumFractionDigits),
  };
}

/** Formats money with the number format of a locale. The app's own symbol for the currency comes first. */
export class CurrencyFormatter {
  private readonly symbol: string;
  private readonly numbers: Intl.NumberFormat;

  constructor({ currency, locale, ...options }: CurrencyOptions) {
    this.symbol = currencyToSymbol(currency);
    this.numbers = new Intl.NumberFormat(locale, { ...getDefaultDigits(options), ...options });
  }

  /** Also accepts decimal texts such as "1234.50", because the service sends amounts in this form. */
  format(value: number | string): string {
    const amount = Number(value);
    return `${amount < 0 ? '-' : ''}${this.symbol}${this.numbers.format(Math.abs(amount))}`;
  }
}
