import {
  Facility_Navigation_GetReviewRequestsDocument,
  Facility_Navigation_GetVisitReviewRequestsDocument,
  Facility_WorkOrderScreen_GetReviewRequestsDocument,
} from '#/workOrders/details/reviewRequests.generated';

/**
 * The queries that read which reviews are pending. They are refetched after each review, because the review queue opens
 * with their cached results.
 */
export const reviewRequestQueries = [
  Facility_Navigation_GetReviewRequestsDocument,
  Facility_Navigation_GetVisitReviewRequestsDocument,
  Facility_WorkOrderScreen_GetReviewRequestsDocument,
];
