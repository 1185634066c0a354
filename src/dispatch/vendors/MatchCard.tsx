import { View } from 'react-native';
import { Chip } from '#/components/Chip';
import { RatingStar } from '#/components/icons/bold/RatingStar';
import { VerifiedVendorIcon } from '#/components/icons/VerifiedVendorIcon';
import { LinkText } from '#/components/LinkText';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { useOrganization } from '#/session/OrganizationProvider';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { ChoiceCard, ChoiceMark } from './ChoiceCard';
import { FavoritedSection } from './FavoritedSection';
import { MatchChip } from './MatchChip';
import { PricingSection } from './PricingSection';
import { useMayInvite } from './useMayInvite';
import { isSelectable, type VendorMatch, VendorMatchListType } from './vendorSelection';

type Props = {
  match: VendorMatch;
  selected: boolean;
  onSelect(): void;
  dispatchContext: VendorMatchesInput;
  disabled?: boolean;
  listType: VendorMatchListType;
  showFixRate?: boolean;
  hideViewProfileButton?: boolean;
};

/** A card to choose a vendor, with its score and prices. */
export function MatchCard({
  match,
  selected,
  onSelect,
  dispatchContext,
  disabled = false,
  listType,
  showFixRate,
  hideViewProfileButton = false,
}: Props) {
  const { showNewMatchDetails } = useUtilityScreens();
  const organizationId = useOrganization().client?.id;
  const mayInvite = useMayInvite(dispatchContext.facility);
  if (!dispatchContext.facility) return null;

  const { vendor, qualityScore, isVerified } = match;
  const canBeChosen = isSelectable(match, { mayInvite });
  const brands = vendor.profile?.favoritedBrands;
  const showProfile = () => canBeChosen && showNewMatchDetails({ dispatchContext, match, organizationId });

  return (
    <ChoiceCard
      selected={selected}
      // Screen readers treat the card as a single element, so they can't reach the link inside.
      accessibilityActions={
        hideViewProfileButton ? [] : [{ name: 'profile', label: DispatchScreenStrings.viewProfileText }]
      }
      onAccessibilityAction={showProfile}
      onPress={onSelect}
      trackingLabel="vendor"
      disabled={!canBeChosen || disabled}
      bottomComponent={<MatchChip match={match} />}
    >
      {isVerified && (
        <View style={{ position: 'absolute', top: -25, right: -25, zIndex: 1 }}>
          <VerifiedVendorIcon size={46} />
        </View>
      )}
      {/* The padding keeps the name away from the badge. */}
      <Row alignItems="center" gap={8} paddingRight={isVerified ? 24 : 0}>
        <ChoiceMark selected={selected} />
        <Typography role="heading4" style={{ flex: 1 }}>
          {vendor.name}
        </Typography>
      </Row>
      <Column marginLeft={32} marginTop={16} gap={16}>
        {qualityScore ? <Chip icon={RatingStar} label={qualityScore} color="highlight2" /> : null}
        <PricingSection
          priceInfo={match.vendorPriceRate}
          firstTimeFixRate={match.firstTimeFixRate}
          showFirstTImeFixRate={showFixRate}
        />
        {listType === VendorMatchListType.Verified && (
          <>
            <Divider marginVertical={8} />
            {brands?.length ? (
              <Column gap={4}>
                <Typography role="body-small-bold">{DispatchScreenStrings.favoritedBy}</Typography>
                <FavoritedSection favoritedBrands={brands} numberOfBrandShown={2} />
              </Column>
            ) : null}
          </>
        )}
        {!hideViewProfileButton && (
          <Row justifyContent="flex-end" marginBottom={8}>
            <LinkText trackingId="vendor_profile_opened" onPress={showProfile}>
              {DispatchScreenStrings.viewProfileText}
            </LinkText>
          </Row>
        )}
      </Column>
    </ChoiceCard>
  );
}
