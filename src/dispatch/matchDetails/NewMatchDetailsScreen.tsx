import { VerifiedVendorIcon } from '#/components/icons/VerifiedVendorIcon';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { NewMatchDetailsScreenStrings as Strings } from '#/strings/NewMatchDetailsScreenStrings';
import type { VendorMatch } from '../vendors/vendorSelection';
import { CustomerReviewsSection } from './CustomerReviewsSection';
import { MatchScreen } from './MatchScreen';
import { PricingSection } from './PricingSection';
import { getSkillsTitle, SkillChips } from './SkillChips';

type Props = { dispatchContext: VendorMatchesInput; match: VendorMatch };

/** Shows the prices, reviews and skills of a vendor before the user chooses it. */
export function NewMatchDetailsScreen({ dispatchContext, match }: Props) {
  return (
    <MatchScreen
      dispatchContext={dispatchContext}
      match={match}
      titleIcon={match.isVerified && <VerifiedVendorIcon size={34} />}
      gap={32}
    >
      <PricingSection match={match} />
      <Divider />
      <CustomerReviewsSection match={match} />
      <Divider />
      <Column gap={16}>
        <Typography role="heading2" accessibilityRole="header">
          {getSkillsTitle(Strings.skillsSectionTitle, match)}
        </Typography>
        <SkillChips skills={match.vendorSkills} />
      </Column>
    </MatchScreen>
  );
}
