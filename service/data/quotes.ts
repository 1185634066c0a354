import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { QuoteSetOptionOutcome, QuoteSetStatus } from '../schema.generated';
import { getSampleKey } from '../storage';
import type { Membership } from './users';
import type { FindVendor, Vendor } from './vendors';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** What a vendor wants for a piece of work. */
export type Quote = {
  id: string;
  code: string;
  price: string;
  vendor: Vendor;
  publishedAt: string;
  validUntil: string;
  notes: string | null;
  /** The key under which the storage has the PDF. */
  file: string;
  workOrder: WorkOrder;
};

/** One of the quotes among which the organization chooses, and what became of it. */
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
  workOrder: WorkOrder;
};

export type QuoteSetSample = [
  status: QuoteSetStatus,
  daysAgo: number,
  ...options: [price: string, outcome?: QuoteSetOptionOutcome][],
];

/** Quotes are valid for two weeks. */
const validDays = 14;

/** The sets of a work order, newest first. The first option is its own vendor's, the others come from elsewhere. */
export function createQuoteSets(
  { key, category, details }: Source,
  workOrder: WorkOrder,
  findVendor: FindVendor,
  member: Membership,
): QuoteSet[] {
  return (details.quotes ?? []).map(([status, age, ...options], place) => {
    const set: QuoteSet = {
      id: globalId('QuoteSet', key * 10 + place),
      status,
      createdAt: daysAgo(age),
      options: [],
      workOrder,
    };
    const decidedAt = daysAgo(age * 0.6);
    set.options = options.map(([price, outcome = null], index): QuoteSetOption => {
      const number = key * 100 + place * 10 + index;
      // An option that lost to another one was never selected; one whose spend was declined was.
      const isSelected =
        outcome === 'SELECTED' || outcome === 'APPROVED' || (outcome === 'REJECTED' && status === 'REJECTED');
      const isApproved = outcome === 'APPROVED';
      const isRejected = outcome === 'REJECTED';
      return {
        id: globalId('QuoteSetOption', number),
        quote: {
          id: globalId('Quote', number),
          code: `Q${number}`,
          price,
          vendor: findVendor(index === 0 ? category : undefined),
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
        rejectReasons: isRejected ? ['Too expensive'] : [],
        removedAt: outcome === 'REMOVED' ? decidedAt : null,
        expiredAt: outcome === 'EXPIRED' ? daysAgo(age - validDays) : null,
        approvals: isApproved
          ? [
              {
                id: globalId('QuoteSetOptionApproval', number),
                approvedAt: decidedAt,
                approvedByMember: member,
              },
            ]
          : [],
        set,
      };
    });
    return set;
  });
}
