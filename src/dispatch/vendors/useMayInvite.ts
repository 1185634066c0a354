import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';

/** Whether the facility may send work to vendors that have not joined the service yet; undefined until it is known. */
export function useMayInvite(facilityId: string | null | undefined): boolean | undefined {
  const { data } = useGetFeatureFlagsQuery({ variables: { facilityId }, skip: !facilityId });
  return data?.featureFlags?.includes(FeatureFlag.OstrelMobileDispatchToInvitedVendor);
}
