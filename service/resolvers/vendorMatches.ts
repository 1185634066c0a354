import { createVendorMatches } from '../data/vendorMatches';
import { isMember } from '../filters';
import type { Resolvers } from '../schema.generated';

/** The facilities where no vendor is found, and where only one that came with the place is. */
const withoutVendors = 'LKS';
const withInheritedOnly = 'MSN';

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
  },
  VendorMatch: { badExperiences: () => [] },
  // The vendor of a work order has an account in good standing.
  VendorProfile: {
    status: ({ status }) => status ?? 'ACTIVE',
    favoritedBrands: ({ favoritedBrands }) => favoritedBrands ?? [],
  },
};
