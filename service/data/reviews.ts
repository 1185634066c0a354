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

/** One review of each kind waits for the person who is there to show them; others start with none. */
export function createReviews(users: User[], workOrders: WorkOrder[]) {
  const reviewer = users.find(({ username }) => username === 'reviewer')!;
  const completed = workOrders.filter(({ status }) => status === 'COMPLETED').slice(0, 1);
  const visits = workOrders
    .flatMap(({ appointment }) => appointment ?? [])
    .filter(({ fulfilledAt, endsAt }) => !fulfilledAt && endsAt < daysAgo(1))
    .slice(0, 1);

  return {
    reviewRequests: completed.map((workOrder): ReviewRequest => {
      const id = globalId('ReviewRequest', 1);
      return { id, status: 'PENDING', reviewer, workOrder, remindAt: daysAgo(0.5) };
    }),
    visitReviewRequests: visits.map((appointment): VisitReviewRequest => {
      const id = globalId('VisitReviewRequest', 1);
      return { id, status: 'PENDING', reviewer, workOrder: appointment.workOrder, appointment };
    }),
  };
}
