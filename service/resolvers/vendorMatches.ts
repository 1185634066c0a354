import type { Context } from '../context';
import { createVendorMatches, type Match, vendorLists } from '../data/vendorMatches';
import type { Vendor } from '../data/vendors';
import { isMember } from '../filters';
import { globalId } from '../globalId';
import type { Resolvers, ServiceCategory } from '../schema.generated';

/** Finds a vendor in the lists that users can choose from, or among the vendors of all work orders. */
export const findVendor = (vendorId: string, { records }: Context): Vendor | undefined =>
  [
    ...vendorLists.flatMap((list) => createVendorMatches(list, null).map(({ vendor }) => vendor)),
    ...records.workOrders.flatMap(({ vendor }) => vendor ?? []),
  ].find(({ id }) => id === vendorId);

/** Whether a vendor can be asked to take work. Vendors that are only invited so far can be asked too. */
export const takesWork = ({ profile: { status = 'ACTIVE' } }: Vendor): boolean =>
  ['ACTIVE', 'AGREEMENT_PENDING', 'PENDING_INVITE_ACCEPTED'].includes(status);

/** Returns the vendor of the original work order as a match for its callback. */
const createMatch = (vendor: Vendor, serviceCategory: ServiceCategory | null): Match => {
  const [known] = createVendorMatches('recentlyUsed', serviceCategory) as [Match];
  const profile = { ...known.vendor.profile, id: vendor.profile.id };
  return { ...known, vendor: { ...vendor, profile } };
};

/** Codes of the facility without any vendors, and of the one that has only an inherited vendor. */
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
      const original = records.workOrders.find(
        (workOrder) => workOrder.id === input.callbackOriginalWorkOrderId && workOrder.facility === facility,
      );
      return {
        favouriteVendors: find('favourites'),
        verifiedVendors: find('verified'),
        marketplaceVendors: [...find('inherited'), ...find('directory')],
        suspectedCallbackVendors: original?.vendor
          ? [createMatch(original.vendor, input.serviceCategory ?? null)]
          : find('recentlyUsed', hasVendors && Boolean(input.isSuspectedCallback)),
        inheritedVendors: find('inherited', facility.code !== withoutVendors),
        suggestedVendors: find('verified'),
      };
    },
    vendorPerformanceProfile(_, { vendorId }) {
      const match = vendorLists
        .flatMap((list) => createVendorMatches(list, null))
        .find(({ vendor }) => vendor.id === vendorId);
      return {
        reviewSummary: { topPositiveFeedback },
        scoreSummary: match ? { score: match.qualityScore } : null,
        completedJobsCount: match?.completedWorkOrderCount ?? 0,
      };
    },
  },
  VendorMatch: {
    // An inherited vendor has bad reviews and disputes from earlier work.
    badExperiences: ({ isInherited }, _, { records, user }) =>
      records.workOrders
        .filter(({ facility, completedOn }) => completedOn && isMember(user, facility.clientOrganization))
        .slice(0, isInherited ? 7 : 0)
        .map((workOrder, index) => ({
          workOrder,
          hasNegativeReview: index % 3 !== 1,
          hasDispute: index % 3 !== 0,
        })),
  },
  VendorNode: { invites: () => [], tradeQualifications: () => [] },
  VendorProfile: {
    status: ({ status }) => status ?? 'ACTIVE',
    favoritedBrands: ({ favoritedBrands }) => favoritedBrands ?? [],
  },
};
