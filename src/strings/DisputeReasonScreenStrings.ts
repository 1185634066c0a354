export const DisputeReasonScreenStrings = {
  disputeInputLabel: 'Dispute Invoice',
  placeholder:
    'Provide additional information to help the Tavo team understand why the invoice is being disputed.',
  confirmDisputeTitle: 'Submit Help Request',
  success: 'Dispute submitted. Tavo will be in touch.',
  confirmDisputeMessage: 'Tavo will review your request and get back to you as soon as possible.',
  confirmModalDisputeButtonText: 'Submit Dispute',
  disputeSuccessMessage: 'Request submitted.',
  textFieldHeader: 'Why are you disputing the invoice? *',
  errorMessage: 'You have 15 days from the invoiced date to inquire about this invoice.',
  subtitle: 'Payment will be blocked and your invoice dispute will be escalated to the Tavo team.',
} as const;
