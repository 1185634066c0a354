import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';
import { useQueryResultToRefresh } from '#/screen/Screen';

/** Returns whether users describe issues at a facility in words, instead of choosing them from a tree. */
export function useIsIssueTreeOff(place: { organizationId: string; facilityId: string }): boolean {
  const result = useGetFeatureFlagsQuery({ variables: place });
  useQueryResultToRefresh(result);
  return result.data?.featureFlags?.includes(FeatureFlag.DisableIssueTree) ?? false;
}
