import type { NodeOf } from '#/graphql/usePagedConnection';
import type { FetchWorkOrderFeedbackQuery } from './FeedbackCard.generated';

/** A predefined comment about good or bad work. */
type FeedbackItem = NodeOf<FetchWorkOrderFeedbackQuery, 'workOrderReviewFeedback'>;

/** The user's answers in a review of a vendor's work. */
export type ReviewAnswers = {
  /** Undefined until the user has answered. */
  isSatisfied?: boolean;
  /** In the order in which they were chosen. */
  feedbackItems: readonly FeedbackItem[];
  /** The user's own text for the comment "Other". */
  otherComment: string;
};

/** Returns the answers after a new rating. It has other predefined comments, so none is chosen yet. */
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

/** Converts the answers for the service. */
export const toReview = (answers: ReviewAnswers) => ({
  satisfied: answers.isSatisfied ?? false,
  feedbackIds: answers.feedbackItems.map(({ id }) => id),
  comment: hasOther(answers) ? answers.otherComment : '',
});
