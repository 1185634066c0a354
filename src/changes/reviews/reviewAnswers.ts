import type { NodeOf } from '#/graphql/usePagedConnection';
import type { FetchWorkOrderFeedbackQuery } from './FeedbackCard.generated';

/** A ready-made remark about good or bad work. */
type FeedbackItem = NodeOf<FetchWorkOrderFeedbackQuery, 'workOrderReviewFeedback'>;

/** What somebody says about a vendor's work. */
export type ReviewAnswers = {
  /** Undefined until there is an answer. */
  isSatisfied?: boolean;
  /** In the order in which they were chosen. */
  feedbackItems: readonly FeedbackItem[];
  /** Goes with the remark "Other". */
  otherComment: string;
};

/** Another rating has remarks of its own. */
export const rate = (isSatisfied: boolean | undefined): ReviewAnswers => ({
  isSatisfied,
  feedbackItems: [],
  otherComment: '',
});

export const hasOther = ({ feedbackItems }: ReviewAnswers): boolean =>
  feedbackItems.some(({ comment }) => comment === 'Other');

export const isComplete = (answers: ReviewAnswers): boolean =>
  answers.isSatisfied !== undefined &&
  answers.feedbackItems.length > 0 &&
  (!hasOther(answers) || answers.otherComment !== '');

/** The answers as the service takes them. */
export const toReview = (answers: ReviewAnswers) => ({
  satisfied: answers.isSatisfied ?? false,
  feedbackIds: answers.feedbackItems.map(({ id }) => id),
  comment: hasOther(answers) ? answers.otherComment : '',
});
