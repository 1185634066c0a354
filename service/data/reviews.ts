import { daysAgo, getNow } from '../clock';
import { globalId } from '../globalId';
import type { VisitReviewOutcome } from '../schema.generated';
import type { User } from './users';
import type { Appointment } from './visits';
import type { WorkOrder } from './workOrders';

type Request = { id: string; status: 'PENDING' | 'RESOLVED'; reviewer: User; workOrder: WorkOrder };

/** A request to a user to review a vendor's work. */
export type ReviewRequest = Request & { remindAt: string };

/** A request to a user to report how a vendor's visit ended. */
export type VisitReviewRequest = Request & {
  appointment: Appointment;
  outcome: VisitReviewOutcome | null;
};

/** A predefined comment for good or bad work. */
export type ReviewFeedback = { id: string; comment: string; isPositive: boolean };

/** A user's review of a vendor's work. */
export type WorkOrderReview = {
  id: string;
  workOrder: WorkOrder;
  createdAt: string;
  satisfied: boolean;
  comment: string;
  feedback: ReviewFeedback[];
  createdBy: User;
};

/** Marks a visit as over. From then on, nobody is asked how it ended. */
export function endVisit(
  { visitReviewRequests }: { visitReviewRequests: VisitReviewRequest[] },
  appointment: Appointment,
) {
  appointment.fulfilledAt ??= getNow();
  for (const request of visitReviewRequests) {
    if (request.appointment === appointment) request.status = 'RESOLVED';
  }
}

/** The latest three work orders that are completed but not billed yet. */
const getCompleted = (workOrders: WorkOrder[]) =>
  workOrders.filter(({ status }) => status === 'COMPLETED').slice(0, 3);

/** Good and bad comments both end with "Other", for feedback in the user's own words. */
export const reviewFeedback: ReviewFeedback[] = [
  ['Arrived late', false],
  ['Problem not solved', false],
  ['On time', true],
  ['Friendly technician', true],
  ['Well done', true],
  ['Other', true],
  ['Left a mess', false],
  ['Other', false],
].map(([comment, isPositive], index) => ({
  id: globalId('WorkOrderReviewFeedback', index + 1),
  comment: String(comment),
  isPositive: Boolean(isPositive),
}));

const pickFeedback = (...comments: string[]) =>
  comments.map((wanted) => reviewFeedback.find(({ comment }) => comment === wanted)!);

/** Returns two reviews for each reviewed work order: a bad one, and a good one after the vendor returned. */
function createWorkOrderReviews(users: User[], workOrders: WorkOrder[]): WorkOrderReview[] {
  const findUser = (name: string) => users.find(({ username }) => username === name)!;
  return workOrders
    .filter((workOrder) => workOrder.status === 'CLOSED' || workOrder === getCompleted(workOrders)[1])
    .flatMap((workOrder, index) => [
      {
        id: globalId('WorkOrderReview', 2 * index + 1),
        workOrder,
        createdAt: daysAgo(4),
        satisfied: false,
        comment: 'It broke again the same evening.',
        feedback: pickFeedback('Problem not solved', 'Arrived late'),
        createdBy: findUser('requester'),
      },
      {
        id: globalId('WorkOrderReview', 2 * index + 2),
        workOrder,
        createdAt: daysAgo(2),
        satisfied: true,
        comment: 'Fixed for good, and the kitchen was left cleaner than before.',
        feedback: pickFeedback('Well done', 'Friendly technician', 'On time', 'Other'),
        createdBy: findUser('manager'),
      },
    ]);
}

/**
 * Creates the sample reviews and review requests. The user `reviewer` has review requests of both kinds. The
 * user `manager` has one for a work order, but the app doesn't remind them of it yet.
 */
export function createReviews(users: User[], workOrders: WorkOrder[]) {
  const reviewer = users.find(({ username }) => username === 'reviewer')!;
  const manager = users.find(({ username }) => username === 'manager')!;
  const visits = workOrders
    .flatMap(({ appointment }) => appointment ?? [])
    .filter(({ fulfilledAt, endsAt }) => !fulfilledAt && endsAt < daysAgo(1))
    .slice(0, 1);

  return {
    reviews: createWorkOrderReviews(users, workOrders),
    reviewRequests: getCompleted(workOrders).map((workOrder, index): ReviewRequest => {
      const id = globalId('ReviewRequest', index + 1);
      const request = { id, status: 'PENDING' as const, workOrder };
      return index === 1
        ? { ...request, reviewer: manager, remindAt: daysAgo(-3) }
        : { ...request, reviewer, remindAt: daysAgo(0.5 + index) };
    }),
    visitReviewRequests: visits.map((appointment): VisitReviewRequest => {
      const id = globalId('VisitReviewRequest', 1);
      return {
        id,
        status: 'PENDING',
        reviewer,
        workOrder: appointment.workOrder,
        appointment,
        outcome: null,
      };
    }),
  };
}
