import { ReceiptDollar } from '#/components/icons/ReceiptDollar';
import { TimeClockCircle } from '#/components/icons/TimeClockCircle';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { NewMatchDetailsScreenStrings as Strings } from '#/strings/NewMatchDetailsScreenStrings';
import { useRates } from '../vendors/useRates';
import type { VendorMatch } from '../vendors/vendorSelection';
import { IconDataSection } from './IconDataSection';

export function PricingSection({ match: { vendorPriceRate } }: { match: VendorMatch }) {
  const { hourly } = useRates(vendorPriceRate, { withZero: true });
  return (
    <Column gap={32}>
      <Typography role="heading2" accessibilityRole="header">
        {Strings.pricingSectionTitle}
      </Typography>
      <IconDataSection icon={TimeClockCircle} title={Strings.pricingSectionHourlyRate} value={hourly} />
      <IconDataSection
        icon={ReceiptDollar}
        title={Strings.pricingSectionMinimumCharge}
        value={vendorPriceRate?.minServiceCallRate}
      />
      <Typography role="label-small" color="subdued">
        {Strings.pricingSectionDisclaimer}
      </Typography>
    </Column>
  );
}
