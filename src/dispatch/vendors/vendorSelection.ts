import { type CyovDataInput, VendorOption, VendorStatus } from '#/graphql/schema.generated';
import type { Facility_Vendors_MatchCard_MatchFragment } from './matchFragments.generated';

export type VendorMatch = Facility_Vendors_MatchCard_MatchFragment;

/** A vendor that was wished for before, as if it had been found for the job. */
export const createPlaceholderMatch = (
  vendor: VendorMatch['vendor'],
  serviceCategory: VendorMatch['serviceCategory'],
): VendorMatch => ({
  vendor,
  serviceCategory,
  completedWorkOrderCount: 0,
  positiveReviewCount: 0,
  negativeReviewCount: 0,
  qualityScore: null,
  firstTimeFixRate: null,
  timeToOnsite: null,
  vendorPriceRate: null,
  vendorSkills: [],
  badExperiences: [],
  isNewToFacility: false,
  isMpProvider: false,
  isInherited: false,
  isVerified: false,
  willBypassExpiry: false,
  dispatchEnabled: true,
});

/** The list from which a vendor was chosen. */
export enum VendorMatchListType {
  Callback = 'CALLBACK',
  Favorite = 'FAVORITE',
  All = 'ALL',
  Invited = 'INVITED',
  Verified = 'VERIFIED',
  Suggested = 'SUGGESTED',
}

/** What choosing a vendor gives. */
export type VendorSelection = {
  vendorMatch: VendorMatch | null;
  listType: VendorMatchListType | null;
  cyovData?: CyovDataInput;
  /** Goes to a vendor that has not joined the service yet. */
  dispatchNote: string | null;
  /** Whether the user changed the note. */
  isCustomDispatchNote: boolean | null;
};

export const noVendor: VendorSelection = {
  vendorMatch: null,
  listType: null,
  dispatchNote: null,
  isCustomDispatchNote: null,
};

const options: Partial<Record<VendorMatchListType, VendorOption>> = {
  [VendorMatchListType.Callback]: VendorOption.Callback,
  [VendorMatchListType.Favorite]: VendorOption.Favourite,
  [VendorMatchListType.All]: VendorOption.Directory,
  [VendorMatchListType.Verified]: VendorOption.VerifiedVendor,
};

/** How the service names a list. */
export const translateListType = (listType: VendorMatchListType | null | undefined) =>
  listType ? options[listType] : undefined;

const getStatus = ({ vendor }: VendorMatch) => vendor.profile?.status;

/** Whether the vendor has not joined the service yet, so that it gets a note. */
export const isInvited = (match: VendorMatch | null | undefined): boolean =>
  match != null && getStatus(match) === VendorStatus.PendingInviteAccepted;

/** Whether the vendor can take the job. Some facilities may send work to invited vendors. */
export function isSelectable(match: VendorMatch, { mayInvite = false }: { mayInvite?: boolean }): boolean {
  const status = getStatus(match);
  return (
    status === VendorStatus.Active ||
    status === VendorStatus.AgreementPending ||
    (mayInvite && isInvited(match))
  );
}

const favouriteGroups: VendorStatus[][] = [
  [VendorStatus.Active, VendorStatus.AgreementPending],
  [VendorStatus.PendingInviteAccepted],
  [VendorStatus.Paused],
  [VendorStatus.Deactivated],
];

/** Those that can work first, each group by name. Vendors without an account are left out. */
export function sortFavorites(matches: readonly VendorMatch[]): VendorMatch[] {
  // Plain text order, the same on every phone.
  const byName = (a: VendorMatch, b: VendorMatch) =>
    a.vendor.name < b.vendor.name ? -1 : a.vendor.name > b.vendor.name ? 1 : 0;
  return favouriteGroups.flatMap((statuses) =>
    matches.filter((match) => statuses.some((status) => status === getStatus(match))).sort(byName),
  );
}

const FIRST_TIME_FIX_RATE_PERECENTAGE_THRESHOLD = 0.6;

/** The rates of verified vendors show only where all of them are good. */
export const areFixRatesGood = (matches: readonly VendorMatch[]): boolean =>
  matches.every(
    ({ firstTimeFixRate }) => Number(firstTimeFixRate ?? 0) > FIRST_TIME_FIX_RATE_PERECENTAGE_THRESHOLD,
  );

/** The lists of a reply that can be chosen from. */
export type VendorLists = {
  suspectedCallbackVendors: VendorMatch[];
  favouriteVendors: VendorMatch[];
  verifiedVendors: VendorMatch[];
  marketplaceVendors: VendorMatch[];
};

/** The choice with how long the lists were from which it was made. */
export const addListSizes = (selection: VendorSelection, lists: VendorLists): VendorSelection => ({
  ...selection,
  cyovData: {
    ...selection.cyovData,
    cyovNCallbackVendor: lists.suspectedCallbackVendors.length,
    cyovNFavouriteVendor: lists.favouriteVendors.length,
    cyovNTavoVerifiedVendor: lists.verifiedVendors.length,
    cyovNVendorDirectory: lists.marketplaceVendors.length,
  },
});

/** The choice of a vendor that nobody pressed in a list, as if somebody had, in the first one that has it. */
export function findInLists(vendorId: string, lists: VendorLists): VendorSelection | undefined {
  const places: [VendorMatchListType, VendorMatch[]][] = [
    [VendorMatchListType.Favorite, sortFavorites(lists.favouriteVendors)],
    [VendorMatchListType.All, lists.marketplaceVendors],
    [VendorMatchListType.Verified, lists.verifiedVendors],
    [VendorMatchListType.Callback, lists.suspectedCallbackVendors],
  ];
  for (const [listType, matches] of places) {
    const listIndex = matches.findIndex(({ vendor }) => vendor.id === vendorId);
    const vendorMatch = matches[listIndex];
    if (!vendorMatch) continue;
    const cyovData = { selectedFrom: translateListType(listType), listIndex };
    return addListSizes({ ...noVendor, vendorMatch, listType, cyovData }, lists);
  }
}

type Circumstances = {
  /** For a callback the vendor who did the work is the first choice, until the user makes another. */
  isCallback: boolean;
  /** Missing until it is known: invited vendors count as ready to be asked as long. */
  mayInvite: boolean | undefined;
};

/** What remains of a choice, or takes its place, once the lists are there. */
export function settleSelection(
  selection: VendorSelection,
  lists: VendorLists,
  { isCallback, mayInvite }: Circumstances,
): VendorSelection {
  const { vendorMatch, listType } = selection;
  const isWanted = ({ vendor }: VendorMatch) => vendor.id === vendorMatch?.vendor.id;
  const held = [
    ...lists.favouriteVendors,
    ...lists.marketplaceVendors,
    ...lists.verifiedVendors,
    ...lists.suspectedCallbackVendors,
  ].filter(isWanted);
  const isOutOfReach =
    held.length > 0 && !held.some((match) => isSelectable(match, { mayInvite: mayInvite ?? true }));

  if (vendorMatch && !isOutOfReach) {
    return listType ? selection : (findInLists(vendorMatch.vendor.id, lists) ?? selection);
  }
  const first =
    isCallback && lists.suspectedCallbackVendors.find((match) => isSelectable(match, { mayInvite }));
  if (first) return { ...noVendor, vendorMatch: first, listType: VendorMatchListType.Callback };
  return vendorMatch ? noVendor : selection;
}

/** A chosen vendor that has disappointed the organization, and another one that hasn't. */
export type Suggestion = {
  suggestedMatch: VendorMatch;
  initialSelection: Pick<VendorSelection, 'listType'> & { vendorMatch: VendorMatch };
};

/** The vendor to offer in place of the chosen one, where that came with the place and did badly. */
export function findSuggestion(
  { vendorMatch, listType }: Pick<VendorSelection, 'vendorMatch' | 'listType'>,
  suggestedVendors: readonly VendorMatch[],
  lists: VendorLists,
): (Suggestion & { suggestedSelection: VendorSelection }) | undefined {
  const suggestedMatch = suggestedVendors.find(({ badExperiences }) => badExperiences.length === 0);
  const isDoubtful =
    vendorMatch?.isInherited &&
    vendorMatch.badExperiences.length > 0 &&
    listType !== VendorMatchListType.Callback;
  if (!suggestedMatch || !isDoubtful) return undefined;
  const suggestedSelection = findInLists(suggestedMatch.vendor.id, lists) ?? {
    ...noVendor,
    vendorMatch: suggestedMatch,
    listType: VendorMatchListType.All,
  };
  return { suggestedMatch, suggestedSelection, initialSelection: { vendorMatch, listType } };
}
