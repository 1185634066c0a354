import { Chip } from '#/components/Chip';
import { ChipList } from '#/components/ChipList';
import { LoadingCard } from '#/components/feedback/LoadingCard';
import { BusinessTeamGoal } from '#/components/icons/BusinessTeamGoal';
import { RatingStar as BoldRatingStar } from '#/components/icons/bold/RatingStar';
import { LoveIt } from '#/components/icons/LoveIt';
import { RatingStar } from '#/components/icons/RatingStar';
import { ToolsWrench } from '#/components/icons/ToolsWrench';
import { Column } from '#/components/layout/Column';
import { Percentage } from '#/components/Percentage';
import { Typography } from '#/components/Typography';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { NewMatchDetailsScreenStrings as Strings } from '#/strings/NewMatchDetailsScreenStrings';
import { FavoritedSection } from '../vendors/FavoritedSection';
import type { VendorMatch } from '../vendors/vendorSelection';
import { useVendor_SelectVendorSection_GetPerformanceProfileQuery } from './CustomerReviewsSection.generated';
import { IconDataSection } from './IconDataSection';

/** Shows how customers rate a vendor. If their reviews can't be loaded, the values of the match still appear. */
export function CustomerReviewsSection({ match }: { match: VendorMatch }) {
  const { vendor, qualityScore, firstTimeFixRate, completedWorkOrderCount } = match;
  const result = useVendor_SelectVendorSection_GetPerformanceProfileQuery({
    variables: { vendorId: vendor.id },
  });
  useQueryResultToRefresh(result);
  if (result.loading && !result.data) return <LoadingCard />;

  const praise = result.data?.vendorPerformanceProfile?.reviewSummary?.topPositiveFeedback ?? [];
  const brands = vendor.profile?.favoritedBrands;
  return (
    <Column gap={32}>
      <Typography role="heading2" accessibilityRole="header">
        {Strings.customerReviewsSectionTitle}
      </Typography>
      {praise.length > 0 && (
        <ChipList>
          {praise.slice(0, 3).map(({ feedback, count }) => (
            <Chip
              key={feedback.id}
              label={`${feedback.comment} (${count})`}
              color="default2"
              variant="outlined"
            />
          ))}
        </ChipList>
      )}
      {brands?.length ? (
        <IconDataSection
          icon={LoveIt}
          title={Strings.customerReviewsSectionFavoritedBy}
          value={<FavoritedSection favoritedBrands={brands} numberOfBrandShown={3} />}
        />
      ) : null}
      <IconDataSection
        icon={RatingStar}
        title={Strings.customerReviewsSectionVendorScore}
        value={qualityScore ? <Chip icon={BoldRatingStar} label={qualityScore} color="highlight2" /> : null}
      />
      <IconDataSection
        icon={BusinessTeamGoal}
        title={Strings.customerReviewsSectionJobsCompleted}
        // If the count is missing, its line stays empty.
        value={completedWorkOrderCount ?? ' '}
      />
      <IconDataSection
        icon={ToolsWrench}
        title={Strings.customerReviewsSectionFirstTimeFixRate}
        value={
          firstTimeFixRate ? (
            <Typography role="body" color="subdued">
              <Percentage value={firstTimeFixRate} decimalPlaces={0} />
            </Typography>
          ) : null
        }
      />
    </Column>
  );
}
