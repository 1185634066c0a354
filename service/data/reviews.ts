import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { VisitReviewOutcome } from '../schema.generated';
import type { User } from './users';
import type { Appointment } from './visits';
import type { WorkOrder } from './workOrders';

type Request = { id: string; status: 'PENDING' | 'RESOLVED'; reviewer: User; workOrder: WorkOrder };

/** Asks a user how well a vendor did the work. */
export type ReviewRequest = Request & { remindAt: string };

/** Asks a user how a vendor's visit ended. */
export type VisitReviewRequest = Request & {
  appointment: Appointment;
  outcome: VisitReviewOutcome | null;
};

/** A ready-made remark for good or for bad work. */
export type ReviewFeedback = { id: string; comment: string; isPositive: boolean };

/** What somebody wrote about a vendor's work. */
export type WorkOrderReview = {
  id: string;
  workOrder: WorkOrder;
  createdAt: string;
  satisfied: boolean;
  comment: string;
  feedback: ReviewFeedback[];
  createdBy: User;
};

/** The latest work orders that are done and not billed yet. */
const getCompleted = (workOrders: WorkOrder[]) =>
  workOrders.filter(({ status }) => status === 'COMPLETED').slice(0, 3);

/** Each kind ends with "Other", for what people say in words of their own. */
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

/** Paid work, and some that is just done, was reviewed: first with anger, then after the vendor had come back. */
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
 * Reviews of both kinds wait for the person who is there to show them. The manager has one on a work order's
 * page, of which the app doesn't remind yet.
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
