import { VendorStatus } from '#/graphql/schema.generated';
import { getMatchLabel } from './MatchChip';
import {
  areFixRatesGood,
  findAgain,
  isSelectable,
  sortFavorites,
  type VendorLists,
  type VendorMatch,
} from './vendorSelection';

const { Active, AgreementPending, PendingInviteAccepted, Paused, Deactivated, New, Waitlisted, Declined } =
  VendorStatus;

type Details = Partial<Pick<VendorMatch, 'firstTimeFixRate' | 'isMpProvider' | 'isNewToFacility'>>;

const match = (name: string, status = Active, details: Details = {}) =>
  ({ vendor: { id: name, name, profile: { status } }, isNewToFacility: true, ...details }) as VendorMatch;

test('favourites: those that can work first, by name as it is written; without an account, not at all', () => {
  const favourites = [
    match('Able', Paused),
    match('acme', AgreementPending),
    match('Gone', Deactivated),
    match('Zeta'),
    match('Invited', PendingInviteAccepted),
    match('Acme'),
    ...[New, Waitlisted, Declined].map((status) => match(status, status)),
  ];
  const sorted = ['Acme', 'Zeta', 'acme', 'Invited', 'Able', 'Gone'];
  expect(sortFavorites(favourites).map(({ vendor }) => vendor.name)).toEqual(sorted);
  expect(favourites[0]?.vendor.name).toBe('Able');
});

test.each([
  [Active, true, true, undefined],
  [AgreementPending, true, true, undefined],
  [PendingInviteAccepted, false, true, 'Vendor invite pending'],
  [Paused, false, false, 'Currently not accepting jobs'],
  [Deactivated, false, false, 'Deactivated Vendor'],
  [New, false, false, undefined],
  [Waitlisted, false, false, undefined],
  [Declined, false, false, undefined],
])('%s can be chosen: %s, where invited vendors may be: %s', (status, anywhere, whereInvited, label) => {
  const vendor = match('Vendor', status);
  expect(isSelectable(vendor, { mayInvite: false })).toBe(anywhere);
  expect(isSelectable(vendor, { mayInvite: true })).toBe(whereInvited);
  expect(getMatchLabel(vendor)).toBe(label);
});

test('what is known of a vendor beside its account', () => {
  expect(getMatchLabel(match('A', Active, { isMpProvider: true }))).toBe('Services my PMs');
  expect(getMatchLabel(match('A', Active, { isNewToFacility: false }))).toBe('Previously hired');
});

test.each([
  [[0.61, 0.7], true],
  [[0.8, 0.9, 0.6], false],
  [[0.8, null], false],
])('fix rates of %j show: %s', (rates, isShown) => {
  expect(areFixRatesGood(rates.map((firstTimeFixRate) => match('A', Active, { firstTimeFixRate })))).toBe(
    isShown,
  );
});

test('a vendor that was chosen before is found in the first list that has it', () => {
  const lists: VendorLists = {
    suspectedCallbackVendors: [match('a'), match('d')],
    favouriteVendors: [match('a')],
    marketplaceVendors: [match('b'), match('a')],
    verifiedVendors: [match('b'), match('c')],
  };
  const found = ['a', 'b', 'c', 'd', 'e'].map((id) => findAgain(id, lists)?.listType);
  expect(found).toEqual(['FAVORITE', 'ALL', 'VERIFIED', 'CALLBACK', undefined]);
});
