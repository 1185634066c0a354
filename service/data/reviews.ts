import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { User } from './users';
import type { Appointment } from './visits';
import type { WorkOrder } from './workOrders';

type Request = { id: string; status: 'PENDING' | 'RESOLVED'; reviewer: User; workOrder: WorkOrder };

/** Asks a user how well a vendor did the work. */
export type ReviewRequest = Request & { remindAt: string };

/** Asks a user how a vendor's visit ended. */
export type VisitReviewRequest = Request & { appointment: Appointment };

/** What somebody wrote about a vendor's work. */
export type WorkOrderReview = {
  id: string;
  workOrder: WorkOrder;
  createdAt: string;
  satisfied: boolean;
  comment: string;
  feedback: { id: string; comment: string }[];
  createdBy: User;
};

/** The two latest work orders that are done and not billed yet. */
const getCompleted = (workOrders: WorkOrder[]) =>
  workOrders.filter(({ status }) => status === 'COMPLETED').slice(0, 2);

const remarks = [
  'Arrived late',
  'Problem not solved',
  'On time',
  'Friendly technician',
  'Well done',
  'Other',
];

const createFeedback = (...comments: string[]) =>
  comments.map((comment) => ({
    id: globalId('WorkOrderReviewFeedback', remarks.indexOf(comment) + 1),
    comment,
  }));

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
        feedback: createFeedback('Problem not solved', 'Arrived late'),
        createdBy: findUser('requester'),
      },
      {
        id: globalId('WorkOrderReview', 2 * index + 2),
        workOrder,
        createdAt: daysAgo(2),
        satisfied: true,
        comment: 'Fixed for good, and the kitchen was left cleaner than before.',
        feedback: createFeedback('Well done', 'Friendly technician', 'On time', 'Other'),
        createdBy: findUser('manager'),
      },
    ]);
}

/**
 * One review of each kind waits for the person who is there to show them. The manager has one on a work order's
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
      return index === 0
        ? { ...request, reviewer, remindAt: daysAgo(0.5) }
        : { ...request, reviewer: manager, remindAt: daysAgo(-3) };
    }),
    visitReviewRequests: visits.map((appointment): VisitReviewRequest => {
      const id = globalId('VisitReviewRequest', 1);
      return { id, status: 'PENDING', reviewer, workOrder: appointment.workOrder, appointment };
    }),
  };
}
