import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useGetFeatureFlagsQuery } from '#/graphql/GetFeatureFlags.generated';
import { useRetriedQuery } from '#/session/useRetriedQuery';

/** Whether the facility may send work to vendors that haven't joined the service yet. Undefined until it is loaded. */
export function useMayInvite(facilityId: string | null | undefined): boolean | undefined {
  const result = useGetFeatureFlagsQuery({ variables: { facilityId }, skip: !facilityId });
  useRetriedQuery(result);
  return result.data?.featureFlags?.includes(FeatureFlag.OstrelMobileDispatchToInvitedVendor);
}
