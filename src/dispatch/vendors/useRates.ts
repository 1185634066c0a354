import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import type { VendorMatch } from './vendorSelection';

/** A vendor's rates as texts; nothing for what it hasn't told. */
export function useRates(rate: VendorMatch['vendorPriceRate']) {
  const formatCurrency = useCurrencyFormatter({ minimumFractionDigits: 0 });
  const format = (amount: string | null | undefined) =>
    Number(amount) ? formatCurrency(amount!) : undefined;
  const lowest = format(rate?.hourlyLabourRateLowerBound);
  const highest = format(rate?.hourlyLabourRateUpperBound);
  return {
    hourly: lowest && highest && `${lowest} - ${highest}`,
    minimumCharge: format(rate?.minServiceCallRate),
  };
}
