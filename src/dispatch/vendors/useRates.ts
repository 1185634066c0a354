import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import type { VendorMatch } from './vendorSelection';

type Options = { /** Whether a rate of 0 counts as a rate. */ withZero?: boolean };

/** Returns a vendor's rates as texts, or undefined if they are missing. */
export function useRates(rate: VendorMatch['vendorPriceRate'], { withZero = false }: Options = {}) {
  const formatCurrency = useCurrencyFormatter({ minimumFractionDigits: 0 });
  const format = (amount: string | null | undefined) => {
    // The service may also send the number 0.
    if (amount == null || amount === '') return undefined;
    return withZero || Number(amount) ? formatCurrency(amount) : undefined;
  };
  const lowest = format(rate?.hourlyLabourRateLowerBound);
  const highest = format(rate?.hourlyLabourRateUpperBound);
  return {
    hourly: lowest && highest && `${lowest} - ${highest}`,
    minimumCharge: format(rate?.minServiceCallRate),
  };
}
