import { createVendorMatches } from '../data/vendorMatches';
import { isMember } from '../filters';
import { globalId } from '../globalId';
import type { Resolvers } from '../schema.generated';

/** The facilities where no vendor is found, and where only one that came with the place is. */
const withoutVendors = 'LKS';
const withInheritedOnly = 'MSN';

const topPositiveFeedback = (
  [
    ['Arrived on time', 41],
    ['Fixed it the first time', 33],
    ['Left the kitchen clean', 27],
    ['Explained the problem', 12],
  ] as const
).map(([comment, count], index) => ({
  feedback: { id: globalId('ReviewFeedback', index + 1), comment },
  count,
}));

export const vendorMatchResolvers: Resolvers = {
  Query: {
    vendorMatches(_, { input }, { records, user }) {
      const facility = records.organizations
        .flatMap(({ facilities }) => facilities)
        .find(({ id, clientOrganization }) => id === input.facility && isMember(user, clientOrganization));
      if (!facility) return null;

      const hasVendors = facility.code !== withoutVendors && facility.code !== withInheritedOnly;
      const find = (list: Parameters<typeof createVendorMatches>[0], isFound = hasVendors) =>
        isFound ? createVendorMatches(list, input.serviceCategory ?? null) : [];
      return {
        favouriteVendors: find('favourites'),
        verifiedVendors: find('verified'),
        marketplaceVendors: find('directory'),
        suspectedCallbackVendors: find('recentlyUsed', hasVendors && Boolean(input.isSuspectedCallback)),
        inheritedVendors: find('inherited', facility.code !== withoutVendors),
        suggestedVendors: find('verified'),
      };
    },
    vendorPerformanceProfile: () => ({ reviewSummary: { topPositiveFeedback } }),
  },
  VendorMatch: { badExperiences: () => [] },
  // The vendor of a work order has an account in good standing.
  VendorProfile: {
    status: ({ status }) => status ?? 'ACTIVE',
    favoritedBrands: ({ favoritedBrands }) => favoritedBrands ?? [],
  },
};
