import type { VisitOutcome } from '#/graphql/schema.generated';

export const VisitOutcomeTitleStrings = {
  CANCELLED: 'Canceled',
  COMPLETED: 'Completed',
  QUOTE_NEEDED: 'Quote needed',
  NEXT_VISIT_REQUIRED: 'Additional visit needed',
  SCHEDULING_REQUIRED: 'Additional visit needed',
  PUT_ON_HOLD: 'Put on hold',
  PARTS_NEEDED: 'Parts needed',
} as const satisfies Record<VisitOutcome, string>;
