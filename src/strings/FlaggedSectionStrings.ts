import { RuleBroken } from '#/graphql/schema.generated';

export const FlaggedSectionStrings = {
  title: 'Flagged by Tavo AI',
  vendorsExplanation: "Vendor's Explanation:",
  [RuleBroken.OverQuotedAmount]: 'Over Quoted Amount',
  [RuleBroken.OverSpendApproval]: 'Over NTE with No Quote',
  [RuleBroken.PriceTooHigh]: 'Total is Higher Than Expected',
  [RuleBroken.TooManyHours]: 'Labor Hours Higher Than Expected',
  noReasonText: 'No explanation provided. Contact the vendor for any inquiries.',
  questionForVendor: 'Questions for the vendor?',
  callOrTextDirectly: 'Call or text directly',
  feedbackLabel: 'Is the flag above helpful?',
  feedbackLabel_plural: 'Are the flags above helpful?',
  feedbackSuccess: 'Thank you for your feedback.',
} as const;
