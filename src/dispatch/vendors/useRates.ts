import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import type { VendorMatch } from './vendorSelection';

type Options = {
  /** Whether the number 0 counts as a rate. The text "0.00" always counts as one. */
  withZero?: boolean;
};

/** Returns a vendor's rates as texts, or undefined if they are missing. */
export function useRates(rate: VendorMatch['vendorPriceRate'], { withZero = false }: Options = {}) {
  const formatCurrency = useCurrencyFormatter({ minimumFractionDigits: 0 });
  // The service sends amounts as texts or as numbers.
  const format = (amount: string | number | null | undefined) => {
    const isMissing = amount == null || amount === '' || (amount === 0 && !withZero);
    return isMissing ? undefined : formatCurrency(amount);
  };
  const lowest = format(rate?.hourlyLabourRateLowerBound);
  const highest = format(rate?.hourlyLabourRateUpperBound);
  const minimumCharge = format(rate?.minServiceCallRate);
  return {
    hourly: lowest && highest && `${lowest} - ${highest}`,
    minimumCharge,
    hasRates: Boolean(lowest || highest || minimumCharge),
  };
}
