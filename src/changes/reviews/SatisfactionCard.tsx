import { Dislike } from '#/components/icons/Dislike';
import { Like } from '#/components/icons/Like';
import { SafetyHelmetMine1 } from '#/components/icons/SafetyHelmetMine1';
import { ReviewV2ScreenStrings as Strings } from '#/strings/ReviewV2ScreenStrings';
import { AnswerCard } from './AnswerCard';
import { type ReviewSubject, useReviewEvents } from './useReviewEvents';

type Props = {
  value: boolean | undefined;
  onChange(isSatisfied: boolean | undefined): void;
  vendor: ReviewSubject['vendor'] & { name: string };
  workOrder: ReviewSubject['workOrder'];
};

/** Asks the user whether the vendor did good work. */
export function SatisfactionCard({ value, onChange, vendor, workOrder }: Props) {
  const report = useReviewEvents({ vendor, workOrder });
  return (
    <AnswerCard
      Icon={SafetyHelmetMine1}
      title={vendor.name}
      subtitle={Strings.vendorSubtitle}
      no={{ label: Strings.badButton, Icon: Dislike, trackingId: 'review_bad' }}
      yes={{ label: Strings.goodButton, Icon: Like, trackingId: 'review_good' }}
      value={value}
      onChange={onChange}
      report={report}
    />
  );
}
