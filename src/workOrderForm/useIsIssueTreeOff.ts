import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';
import { useQueryResultToRefresh } from '#/screen/Screen';

/** Whether issues at a facility are told in words instead of being chosen. */
export function useIsIssueTreeOff(place: { organizationId: string; facilityId: string }): boolean {
  const result = useGetFeatureFlagsQuery({ variables: place });
  useQueryResultToRefresh(result);
  return result.data?.featureFlags?.includes(FeatureFlag.DisableIssueTree) ?? false;
}
