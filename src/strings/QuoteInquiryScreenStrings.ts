import { QuoteFeedbackType } from '#/graphql/schema.generated';

export const QuoteInquiryScreenStrings = {
  title: 'Ask About Quote',
  subHeading: 'Complete the form to ask the vendor about the quote.',
  reasonTitle: 'How can we help you with this quote? *',
  quoteLabel: 'Quote *',
  [QuoteFeedbackType.ChangeScope]: 'Request to change the scope & get a new quote',
  [QuoteFeedbackType.ClarifyPrice]: 'Price Clarification',
  [QuoteFeedbackType.ClarifyScope]: 'Clarification of scope',
  additionalDetailsLabel: 'Additional Information *',
  additionalDetailsHelperText: 'Please provide additional information to help us with your inquiry.',
  changeScopeOfWorkSuccess: 'Change of scope request sent.',
  clarifyScopeOfWorkSuccess: 'Clarification of scope request sent.',
  clarifyPriceSuccess: 'Price clarification request sent.',
  submitButton: 'Submit Question',
  messageHeader: 'Question about quote\n{0}: {1}',
} as const;
