import type { VisitReviewOutcome } from '#/graphql/schema.generated';

export const VisitReviewOutcomeStrings = {
  NO_VENDOR: 'The vendor never showed up',
  QUOTE_NEEDED: 'The vendor is working on providing a quote',
  PARTS_NEEDED: 'Parts were needed to complete the repair',
  NEXT_VISIT_REQUIRED: 'The vendor showed up and will be returning for another visit',
  COMPLETED: 'Completed',
} as const satisfies Record<VisitReviewOutcome, string>;
