import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { getCategoryString } from '#/categories/serviceCategories';
import { Chip } from '#/components/Chip';
import { ChipList } from '#/components/ChipList';
import { HorizontalField } from '#/components/fields/HorizontalField';
import { LoveIt } from '#/components/icons/bold/LoveIt';
import { RatingStar } from '#/components/icons/bold/RatingStar';
import { Pin } from '#/components/icons/Pin';
import { SynchronizeArrow1 } from '#/components/icons/SynchronizeArrow1';
import { ToolBox } from '#/components/icons/ToolBox';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { InlineList } from '#/components/layout/InlineList';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { Typography } from '#/components/Typography';
import { parseTimestamp } from '#/formatting/dates';
import { type ServiceCategory, type VendorMatchesInput, VendorStatus } from '#/graphql/schema.generated';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { MatchDetailsScreenStrings as Strings } from '#/strings/MatchDetailsScreenStrings';
import { MatchHighlightsStrings } from '#/strings/MatchHighlightsStrings';
import { MatchScoreStrings } from '#/strings/MatchScoreStrings';
import { format, pluralAboveOne, pluralUnlessOne } from '#/strings/StringTable';
import { useTheme } from '#/theme/ThemeProvider';
import { useRates } from '../vendors/useRates';
import type { VendorMatch } from '../vendors/vendorSelection';
import { MatchScreen } from './MatchScreen';
import { ScoreCard } from './ScoreCard';
import { getSkillsTitle, SkillChips } from './SkillChips';

type MatchProps = { match: VendorMatch };

/** Shows in cards why a vendor suits the job. */
export function MatchDetailsScreen({
  dispatchContext,
  match,
  favorited,
}: MatchProps & { dispatchContext: VendorMatchesInput; favorited: boolean }) {
  return (
    <MatchScreen dispatchContext={dispatchContext} match={match} gap={16}>
      <HighlightsCard match={match} />
      <ScoreCard match={match} />
      <PricingCard match={match} />
      <Card title={getSkillsTitle(Strings.categorySkillsTitle, match)}>
        <SkillChips skills={match.vendorSkills} />
      </Card>
      <RelationshipCard favorited={favorited} category={dispatchContext.serviceCategory} />
    </MatchScreen>
  );
}

function HighlightsCard({ match }: MatchProps) {
  const { border } = useTheme().palette;
  const { qualityScore, completedWorkOrderCount, isMpProvider, timeToOnsite, isNewToFacility } = match;
  const highlights = [
    isMpProvider && { icon: ToolBox, label: MatchHighlightsStrings.servicesMaintenancePlanLabel },
    timeToOnsite && {
      icon: Pin,
      label: format(
        pluralUnlessOne(
          timeToOnsite,
          MatchHighlightsStrings.timeToOnsiteLabel,
          MatchHighlightsStrings.timeToOnsiteLabel_plural,
        ),
        timeToOnsite,
      ),
    },
    !isNewToFacility && { icon: SynchronizeArrow1, label: MatchHighlightsStrings.previouslyHiredLabel },
  ].filter((highlight) => !!highlight);

  return (
    <Card>
      {match.vendor.profile?.status === VendorStatus.Paused && (
        <>
          <Column margin={-16} marginBottom={0} padding={8} backgroundColor={border.subdued}>
            <Typography role="body-small" color="subdued" textAlign="center">
              {Strings.pausedTitle}
            </Typography>
          </Column>
          <Typography role="body-small">{Strings.pausedDescription}</Typography>
          <Divider />
        </>
      )}
      <InlineList>
        {qualityScore ? (
          <Row alignItems="center" gap={2}>
            <RatingStar size={13} color="decorative4Bright" />
            <Typography role="body-small-bold">{qualityScore}</Typography>
          </Row>
        ) : null}
        <Row alignItems="center" gap={4}>
          <Typography role="body-small-bold">{completedWorkOrderCount}</Typography>
          <Typography role="body-small">
            {pluralUnlessOne(
              completedWorkOrderCount ?? 0,
              MatchScoreStrings.completedWorkOrderCountLabel,
              MatchScoreStrings.completedWorkOrderCountLabel_plural,
            )}
          </Typography>
        </Row>
      </InlineList>
      {highlights.length > 0 && (
        <ChipList>
          {highlights.map(({ icon, label }) => (
            <Chip key={label} icon={icon} label={label} color="decorative3" />
          ))}
        </ChipList>
      )}
    </Card>
  );
}

function PricingCard({ match: { vendorPriceRate } }: MatchProps) {
  const { hourly, minimumCharge, hasRates } = useRates(vendorPriceRate);
  const hours = vendorPriceRate?.minServiceCallHours;
  const placeholder = DispatchScreenStrings.rateNotProvidedText;
  const updatedAt = parseTimestamp(vendorPriceRate?.updatedAt);
  return (
    <Card
      title={Strings.pricingSectionLabel}
      sideText={
        updatedAt
          ? format(Strings.pricingLastUpdatedText, formatDistanceStrict(updatedAt, new Date()))
          : undefined
      }
    >
      <Column gap={8}>
        <HorizontalField label={DispatchScreenStrings.hourlyLabourRateLabel} placeholder={placeholder}>
          {hourly}
        </HorizontalField>
        <HorizontalField
          label={DispatchScreenStrings.minimumChargeLabel}
          placeholder={placeholder}
          helperText={
            minimumCharge && hours
              ? format(
                  pluralAboveOne(
                    Number(hours),
                    DispatchScreenStrings.hoursOfLabourText,
                    DispatchScreenStrings.hoursOfLabourText_plural,
                  ),
                  Number(hours),
                )
              : undefined
          }
        >
          {minimumCharge}
        </HorizontalField>
      </Column>
      <Divider />
      <Text lineHeight={1.4}>
        {hasRates ? DispatchScreenStrings.priceRateDisclaimer : DispatchScreenStrings.noPriceInfoText}
      </Text>
    </Card>
  );
}

type RelationshipProps = { favorited: boolean; category: ServiceCategory | null | undefined };

function RelationshipCard({ favorited, category }: RelationshipProps) {
  return (
    <Card title={Strings.relationshipSectionLabel}>
      {favorited ? (
        <>
          <Chip icon={LoveIt} label={Strings.favoriteChipLabel} color="decorative3" />
          <Typography role="body-small">
            {Strings.favoriteDescription1}
            <Typography role="body-small-bold">{Strings.favoriteDescription2}</Typography>
            {format(Strings.favoriteDescription3, getCategoryString(category))}
          </Typography>
        </>
      ) : (
        <Typography role="body-small">{Strings.notFavoriteDescription}</Typography>
      )}
    </Card>
  );
}
