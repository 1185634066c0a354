import type { VendorMatchesInput } from '#/graphql/schema.generated';
import type { Facility_Vendors_MatchCard_MatchFragment } from '../vendors/matchFragments.generated';

type Match = { dispatchContext: VendorMatchesInput; match: Facility_Vendors_MatchCard_MatchFragment };

export type MatchDetailsParams = Match & { favorited: boolean };

export type NewMatchDetailsParams = Match & {
  /** The prices are in this organization's currency. */
  organizationId: string | undefined;
};
