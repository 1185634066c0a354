export const VerifiedVendorSubmissionDrawerStrings = {
  title: 'Tavo Verified Vendor Selected!',
  benefit1: 'Proven record of high quality repairs',
  benefit2: 'Meets your requested priority timeline',
  description:
    'We want to ensure your Tavo Verified Vendor experience is stellar! Please reach out to customer support if you need help.',
  confirmButton: 'Got it!',
} as const;
