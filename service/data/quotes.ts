import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { QuoteSetOptionOutcome, QuoteSetStatus } from '../schema.generated';
import { getSampleKey } from '../storage';
import { type Membership, type Role, roles, type User } from './users';
import type { FindVendor, Vendor } from './vendors';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** A vendor's price for a piece of work. */
export type Quote = {
  id: string;
  code: string;
  price: string;
  vendor: Vendor;
  publishedAt: string;
  validUntil: string;
  notes: string | null;
  /** Key of the PDF in the storage. */
  file: string;
  workOrder: WorkOrder;
};

/** One of the quotes from which the organization chooses, and its decision about it. */
export type QuoteSetOption = {
  id: string;
  quote: Quote;
  outcome: QuoteSetOptionOutcome | null;
  selectedAt: string | null;
  selectedByMember: Membership | null;
  rejectedAt: string | null;
  rejectedByMember: Membership | null;
  rejectReasons: string[];
  removedAt: string | null;
  expiredAt: string | null;
  approvals: { id: string; approvedAt: string; approvedByMember: Membership }[];
  set: QuoteSet;
};

export type QuoteSet = {
  id: string;
  status: QuoteSetStatus;
  createdAt: string;
  options: QuoteSetOption[];
  /** The roles that can approve each step. One person with one of these roles is enough for a step. */
  approvalSteps: Role[][];
  workOrder: WorkOrder;
};

export type QuoteSetSample = [
  status: QuoteSetStatus,
  daysAgo: number,
  ...options: [price: string, outcome?: QuoteSetOptionOutcome, approvers?: string[]][],
];

const validDays = 14;

/**
 * Trades of the vendors that compete with the work order's own vendor. `undefined` stands for the general
 * vendor.
 */
const otherTrades = [undefined, 'HEATING_COOLING_HVAC'];

const { manager, admin, director } = roles;
const oneStep = [[manager, admin, director]];
const twoSteps = [[manager], [admin, director]];
const threeSteps = [[manager], [director], [admin]];

/** Returns the approval steps that an option still needs, starting with the current one. */
export const getMissingSteps = ({ outcome, approvals, set }: QuoteSetOption): Role[][] =>
  outcome === null || outcome === 'SELECTED' ? set.approvalSteps.slice(approvals.length) : [];

/**
 * Returns the quote sets of a work order, newest first. The first option comes from the work order's own
 * vendor.
 */
export function createQuoteSets(
  { key, category, details }: Source,
  workOrder: WorkOrder,
  findVendor: FindVendor,
  findUser: (username: string) => User | null,
): QuoteSet[] {
  return (details.quotes ?? []).map(([status, age, ...options], place) => {
    // In a selected set, colleagues have taken every approval step except the last.
    const isHalfApproved = status === 'SELECTED';
    const decider = isHalfApproved ? 'grace' : 'manager';
    const findMember = (username: string) => findUser(username)!.clientMemberships[0]!;
    const member = findMember(decider);
    const hasTwoApprovers = options.some(([, , approvers]) => approvers?.length === 2);
    const set: QuoteSet = {
      id: globalId('QuoteSet', key * 10 + place),
      status,
      createdAt: daysAgo(age),
      options: [],
      approvalSteps: hasTwoApprovers ? threeSteps : isHalfApproved ? twoSteps : oneStep,
      workOrder,
    };
    const decidedAt = daysAgo(age * 0.6);
    // In a rejected set, one option was selected before its spend was denied. All other options lost.
    const deniedIndex =
      status === 'REJECTED' ? options.findIndex(([, outcome]) => outcome === 'REJECTED') : -1;
    set.options = options.map(([price, outcome = null, approvers = [decider]], index): QuoteSetOption => {
      const number = key * 100 + place * 10 + index;
      const isSelected = outcome === 'SELECTED' || outcome === 'APPROVED' || index === deniedIndex;
      const isRejected = outcome === 'REJECTED';
      return {
        id: globalId('QuoteSetOption', number),
        quote: {
          id: globalId('Quote', number),
          code: `Q${number}`,
          price,
          vendor: findVendor(index === 0 ? category : otherTrades[index - 1]),
          publishedAt: set.createdAt,
          validUntil: daysAgo(age - validDays),
          notes: index === 0 ? 'Parts and labor. The parts are in stock.' : null,
          file: getSampleKey('quote.pdf'),
          workOrder,
        },
        outcome,
        selectedAt: isSelected ? decidedAt : null,
        selectedByMember: isSelected ? member : null,
        rejectedAt: isRejected ? decidedAt : null,
        rejectedByMember: isRejected ? member : null,
        rejectReasons: index === deniedIndex ? ['Too expensive'] : [],
        removedAt: outcome === 'REMOVED' ? decidedAt : null,
        expiredAt: outcome === 'EXPIRED' ? daysAgo(age - validDays) : null,
        approvals:
          outcome === 'APPROVED' || outcome === 'SELECTED'
            ? approvers.map((username, place) => ({
                id: globalId('QuoteSetOptionApproval', number * 10 + place),
                approvedAt: decidedAt,
                approvedByMember: findMember(username),
              }))
            : [],
        set,
      };
    });
    return set;
  });
}
