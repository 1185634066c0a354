export const PaymentConfirmationBottomDrawerStrings = {
  title: 'Payment Confirmation',
  description: 'You will be charged a total of {0}.',
  confirmButton: 'Pay Invoice',
  confirmInitiationButton: 'Initiate Payment',
  cancelButton: 'Cancel',
  paidMessage: 'Thank you for your payment.',
  initiatedMessage: 'Payment initiated.',
} as const;
