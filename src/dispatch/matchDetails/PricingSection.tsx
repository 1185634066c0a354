import { ReceiptDollar } from '#/components/icons/ReceiptDollar';
import { TimeClockCircle } from '#/components/icons/TimeClockCircle';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { NewMatchDetailsScreenStrings as Strings } from '#/strings/NewMatchDetailsScreenStrings';
import type { VendorMatch } from '../vendors/vendorSelection';
import { IconDataSection } from './IconDataSection';

export function PricingSection({ match: { vendorPriceRate } }: { match: VendorMatch }) {
  const formatCurrency = useCurrencyFormatter({ minimumFractionDigits: 0 });
  const { hourlyLabourRateLowerBound: lowest, hourlyLabourRateUpperBound: highest } = vendorPriceRate ?? {};
  return (
    <Column gap={32}>
      <Typography role="heading2" accessibilityRole="header">
        {Strings.pricingSectionTitle}
      </Typography>
      <IconDataSection
        icon={TimeClockCircle}
        title={Strings.pricingSectionHourlyRate}
        value={lowest != null && highest != null && `${formatCurrency(lowest)} - ${formatCurrency(highest)}`}
      />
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
