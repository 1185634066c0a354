import { HorizontalField } from '#/components/fields/HorizontalField';
import { Column } from '#/components/layout/Column';
import { Percentage } from '#/components/Percentage';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import type { VendorMatch } from './vendorSelection';

type PriceRate = VendorMatch['vendorPriceRate'];

/** A vendor's rates as texts; nothing for what it hasn't told. */
export function useRates(rate: PriceRate | undefined) {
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

type Props = {
  priceInfo: PriceRate;
  firstTimeFixRate: VendorMatch['firstTimeFixRate'];
  showFirstTImeFixRate?: boolean;
};

export function PricingSection({ priceInfo, firstTimeFixRate, showFirstTImeFixRate = true }: Props) {
  const { hourly, minimumCharge } = useRates(priceInfo);
  const placeholder = DispatchScreenStrings.rateNotProvidedText;
  return (
    <Column gap={8}>
      <HorizontalField label={DispatchScreenStrings.hourlyLabourRateLabel} placeholder={placeholder}>
        {hourly}
      </HorizontalField>
      <HorizontalField label={DispatchScreenStrings.minimumChargeLabel} placeholder={placeholder}>
        {minimumCharge}
      </HorizontalField>
      {showFirstTImeFixRate && (
        <HorizontalField label={DispatchScreenStrings.firstTimeFixRateLabel}>
          <Percentage value={firstTimeFixRate} decimalPlaces={0} />
        </HorizontalField>
      )}
    </Column>
  );
}
