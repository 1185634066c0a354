export const InvitedVendorDispatchDrawerStrings = {
  title: "Vendor's first work order",
  description:
    'Since the vendor is not yet on Tavo, they will not be providing work order updates on the platform. Please communicate with them by phone or email.',
  label: 'Service Request Email to Vendor',
  defaultMessage:
    "Hi there,\n\nThis is {0} from {1} located at {2}. I need your service for a {3} issue I'm experiencing ({4}).\n\nThanks,",
  button: 'Confirm Submission',
} as const;
