import { Facility_WorkOrderScreen_GetReviewRequestsDocument } from '#/workOrders/details/reviewRequests.generated';
import {
  Facility_ReviewSwitch_GetReviewRequestsDocument,
  Facility_ReviewSwitch_GetVisitReviewRequestsDocument,
} from './ReviewSwitch.generated';

/** Whatever shows which reviews are still waiting. */
export const reviewRequestQueries = [
  Facility_WorkOrderScreen_GetReviewRequestsDocument,
  Facility_ReviewSwitch_GetReviewRequestsDocument,
  Facility_ReviewSwitch_GetVisitReviewRequestsDocument,
];
