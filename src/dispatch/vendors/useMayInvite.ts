import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';

/** Whether the facility may send work to vendors that haven't joined the service yet. Undefined until it is loaded. */
export function useMayInvite(facilityId: string | null | undefined): boolean | undefined {
  const result = useGetFeatureFlagsQuery({ variables: { facilityId }, skip: !facilityId });
  return result.data?.featureFlags?.includes(FeatureFlag.OstrelMobileDispatchToInvitedVendor);
}
