import { HorizontalField } from '#/components/fields/HorizontalField';
import { Column } from '#/components/layout/Column';
import { Percentage } from '#/components/Percentage';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { useRates } from './useRates';
import type { VendorMatch } from './vendorSelection';

type Props = {
  priceInfo: VendorMatch['vendorPriceRate'];
  firstTimeFixRate: VendorMatch['firstTimeFixRate'];
  showFirstTImeFixRate?: boolean;
};

/** Shows a vendor's prices, and how often it solves a problem with a single visit. */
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
