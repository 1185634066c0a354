import {
  Facility_Navigation_GetReviewRequestsDocument,
  Facility_Navigation_GetVisitReviewRequestsDocument,
  Facility_WorkOrderScreen_GetReviewRequestsDocument,
} from '#/workOrders/details/reviewRequests.generated';

/** Whatever tells which reviews are still waiting. The queue of reviews opens with what these have brought. */
export const reviewRequestQueries = [
  Facility_Navigation_GetReviewRequestsDocument,
  Facility_Navigation_GetVisitReviewRequestsDocument,
  Facility_WorkOrderScreen_GetReviewRequestsDocument,
];
