import type { Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { useIsOwn } from '#/screen/useIsOwn';
import { Facility_ReviewSection_GetWorkOrderReviewsDocument } from '#/workOrders/page/ReviewSection.generated';
import type { toReview } from './reviewAnswers';

type Review = ReturnType<typeof toReview> & { workOrderId: string };

/** For a review of a vendor's work, of which a person may write several. */
export function useReviewOnce() {
  const isOwn = useIsOwn();
  return ({ workOrderId, satisfied, feedbackIds, comment }: Review): Once => ({
    async isAlreadySaved(ask, since) {
      const { workOrder } = await ask(Facility_ReviewSection_GetWorkOrderReviewsDocument, { workOrderId });
      const isSent = (workOrder?.reviews ?? []).some(
        (review) =>
          isOwn(review.createdBy, review.createdAt, since) &&
          review.satisfied === satisfied &&
          isSameText(review.comment, comment) &&
          review.feedback.length === feedbackIds.length &&
          review.feedback.every(({ id }) => feedbackIds.includes(id)),
      );
      return isSent;
    },
    isSingle: true,
  });
}
