import { useLegacyClickReport } from '#/analytics/useClickReport';
import { ThumbsUpDown } from '#/components/icons/ThumbsUpDown';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { Facility_ReviewScreen_ReviewRequestFragment as ReviewRequest } from '../../../details/reviewRequests.generated';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';

type Props = {
  workOrder: WorkOrderOnPage;
  reviewRequest: ReviewRequest | undefined;
  onReview(params: { reviewRequest: ReviewRequest }): void;
};

export function VendorReviewHighlight({ workOrder, reviewRequest, onReview }: Props) {
  const reportLegacyClick = useLegacyClickReport();
  if (!reviewRequest) return null;
  return (
    <Highlight
      icon={ThumbsUpDown}
      title={WorkOrderScreenStrings.reviewVendorTitle}
      subtitle={WorkOrderScreenStrings.reviewVendorSubtitle}
      trackingId="vendor_review"
      onPress={() => {
        reportLegacyClick({
          work_order_id: workOrder.id,
          vendor_id: workOrder.vendor?.id,
          correlation_id: workOrder.correlationId,
          trackingId: 'single_review_start_review',
        });
        onReview({ reviewRequest });
      }}
    />
  );
}
