import { GraphQLError } from 'graphql';
import { daysAgo, getNow } from '../clock';
import { sort, toConnection } from '../connections';
import { hold } from '../data/activities';
import { endVisit, type ReviewRequest, reviewFeedback, type VisitReviewRequest } from '../data/reviews';
import { isAsWanted, isOneOf } from '../filters';
import { createId } from '../globalId';
import type { Resolvers, VisitReviewOutcome, WorkOrderHoldReason } from '../schema.generated';
import { complete } from './workOrderChanges';

const reviewSortKeys = { remindAt: ({ remindAt }: ReviewRequest) => remindAt };

const visitReviewSortKeys = {
  appointmentEndsAt: ({ appointment }: VisitReviewRequest) => appointment.endsAt,
  appointmentEndedAt: ({ appointment }: VisitReviewRequest) => appointment.fulfilledAt,
};

/** The reason why a work order has to wait after a visit. After a completed visit, there is none. */
const holdReasons: Record<VisitReviewOutcome, WorkOrderHoldReason | null> = {
  COMPLETED: null,
  NO_VENDOR: 'ADDITIONAL_VISIT_REQUIRED',
  QUOTE_NEEDED: 'AWAITING_QUOTE_FROM_VENDOR',
  PARTS_NEEDED: 'AWAITING_PARTS',
  NEXT_VISIT_REQUIRED: 'ADDITIONAL_VISIT_REQUIRED',
};

/** Only the work of vendors is reviewed, so there is always a vendor. */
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
    workOrderReviewFeedback: () => toConnection(reviewFeedback),
  },
  Mutation: {
    createWorkOrderReview(_, { arguments: { workOrderId, reviewRequestId, ...answers } }, { records, user }) {
      const isAsked = ({ reviewer, workOrder }: ReviewRequest | VisitReviewRequest) =>
        reviewer === user && workOrder.id === workOrderId;
      const requests = records.reviewRequests.filter(isAsked);
      const { workOrder } = requests[0] ?? records.visitReviewRequests.find(isAsked) ?? {};
      if (!workOrder) throw new GraphQLError("You weren't asked to review this work order.");
      records.reviews.push({
        id: createId('WorkOrderReview'),
        workOrder,
        createdAt: getNow(),
        satisfied: answers.satisfied,
        comment: answers.comment ?? '',
        feedback: answers.feedbackIds.flatMap((id) => reviewFeedback.find((item) => item.id === id) ?? []),
        createdBy: user,
      });
      for (const request of requests) {
        if (isAsWanted(reviewRequestId, request.id)) request.status = 'RESOLVED';
      }
      return { workOrder };
    },
    createVisitReview(_, { visitReviewRequestId, outcome }, context) {
      const { records, user } = context;
      const request = records.visitReviewRequests.find(
        ({ id, reviewer }) => id === visitReviewRequestId && reviewer === user,
      );
      if (!request || request.outcome === outcome)
        throw new GraphQLError("You already reviewed this visit, or weren't asked to.");
      const { workOrder, appointment } = request;
      request.outcome = outcome;
      endVisit(records, appointment);
      if (workOrder.completedOn || workOrder.cancelledOn) return { ok: true };
      const holdReason = holdReasons[outcome];
      if (holdReason) hold(records, workOrder, holdReason);
      else complete(workOrder, context);
      return { ok: true };
    },
    snoozeReviews(_, _variables, { records, user }) {
      for (const request of records.reviewRequests) {
        if (request.reviewer === user) request.remindAt = daysAgo(-7);
      }
      return { ok: true };
    },
  },
  WorkOrderNode: {
    reviews: (workOrder, _, { records }) =>
      records.reviews.filter((review) => review.workOrder === workOrder),
  },
  ReviewRequestNode: { vendor: getVendor },
  VisitReviewRequestNode: { vendor: getVendor },
};
