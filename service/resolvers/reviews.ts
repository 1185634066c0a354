import { getNow } from '../clock';
import { sort, toConnection } from '../connections';
import type { ReviewRequest, VisitReviewRequest } from '../data/reviews';
import { isAsWanted, isOneOf } from '../filters';
import type { Resolvers } from '../schema.generated';

const reviewSortKeys = { remindAt: ({ remindAt }: ReviewRequest) => remindAt };

const visitReviewSortKeys = {
  appointmentEndsAt: ({ appointment }: VisitReviewRequest) => appointment.endsAt,
  appointmentEndedAt: ({ appointment }: VisitReviewRequest) => appointment.fulfilledAt,
};

/** Only work that a vendor has done is reviewed. */
const getVendor = ({ workOrder }: ReviewRequest | VisitReviewRequest) => workOrder.vendor!;

export const reviewResolvers: Resolvers = {
  Query: {
    reviewRequests(_, filters, { records, user }) {
      const wanted = records.reviewRequests.filter(
        ({ reviewer, workOrder, status, remindAt }) =>
          reviewer === user &&
          isAsWanted(filters.workOrder, workOrder.id) &&
          isOneOf(filters.statusIn, status) &&
          isAsWanted(filters.isDueForReminder, remindAt <= getNow()),
      );
      return toConnection(sort(wanted, filters.orderBy, reviewSortKeys));
    },
    visitReviewRequests(_, filters, { records, user }) {
      const wanted = records.visitReviewRequests.filter(
        ({ reviewer, appointment, status }) =>
          reviewer === user &&
          isAsWanted(filters.appointment, appointment.id) &&
          isOneOf(filters.statusIn, status),
      );
      return toConnection(sort(wanted, filters.orderBy, visitReviewSortKeys));
    },
  },
  WorkOrderNode: {
    reviews: (workOrder, _, { records }) =>
      records.reviews.filter((review) => review.workOrder === workOrder),
  },
  ReviewRequestNode: { vendor: getVendor },
  VisitReviewRequestNode: { vendor: getVendor },
};
