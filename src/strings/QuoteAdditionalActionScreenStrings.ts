import { QuoteFeedbackType } from '#/graphql/schema.generated';

export const QuoteAdditionalActionScreenStrings = {
  title: 'Ask About Quote',
  subHeading: 'Questions for Tavo',
  reasonTitle: 'How can we help you with this quote? *',
  [QuoteFeedbackType.ChangeScope]: 'Request to change the scope & get a new quote',
  [QuoteFeedbackType.ClarifyPrice]: 'Clarification of price',
  [QuoteFeedbackType.ClarifyScope]: 'Clarification of scope',
  additionalDetailsLabel: 'Additional Information *',
  additionalDetailsHelperText: 'Please provide additional information to help us with your inquiry.',
  changeScopeOfWorkSuccess: 'Change of scope request sent.',
  clarifyScopeOfWorkSuccess: 'Clarification of scope request sent.',
  clarifyPriceSuccess: 'Clarification of price request sent.',
  submitButton: 'Submit',
} as const;
