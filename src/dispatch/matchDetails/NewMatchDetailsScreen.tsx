import { VerifiedVendorIcon } from '#/components/icons/VerifiedVendorIcon';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { NewMatchDetailsScreenStrings as Strings } from '#/strings/NewMatchDetailsScreenStrings';
import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { format, textOrValue } from '#/strings/StringTable';
import type { VendorMatch } from '../vendors/vendorSelection';
import { CustomerReviewsSection } from './CustomerReviewsSection';
import { PricingSection } from './PricingSection';
import { SkillChips } from './SkillChips';

type Props = { dispatchContext: VendorMatchesInput; match: VendorMatch };

/** More about a vendor, before it is chosen. */
export function NewMatchDetailsScreen({ dispatchContext, match }: Props) {
  return (
    <Screen
      navigationType="dismiss"
      analyticsContext={{
        work_order_id: dispatchContext.workOrderId,
        facility_id: dispatchContext.facility,
        correlation_id: dispatchContext.correlationId,
        vendor_id: match.vendor.id,
      }}
    >
      <ScreenScrollView>
        <ScreenTitle titleIcon={match.isVerified && <VerifiedVendorIcon size={34} />}>
          {match.vendor.name}
        </ScreenTitle>
        <ScreenContent gap={32}>
          <PricingSection match={match} />
          <Divider />
          <CustomerReviewsSection match={match} />
          <Divider />
          <Column gap={16}>
            <Typography role="heading2" accessibilityRole="header">
              {format(
                Strings.skillsSectionTitle,
                textOrValue(ServiceCategoryStrings, match.serviceCategory ?? ''),
              ).trim()}
            </Typography>
            <SkillChips skills={match.vendorSkills} />
          </Column>
        </ScreenContent>
      </ScreenScrollView>
    </Screen>
  );
}
