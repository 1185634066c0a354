export const SensorsRequestSupportScreenStrings = {
  title: 'Sensors Support Request',
  description:
    "A Tavo expert will reach out to explain what caused the sensor's inactivity. Please include any additional info to help diagnose the issue. Be sure to check out our troubleshooting guide for common issues.",
  troubleshootingGuideLink: 'Sensors Troubleshooting Guide',
  additionalDetailsLabel: 'Additional Details',
  submitLabel: 'Submit Request',
  cancelLabel: 'Cancel',
  submissionSuccess: 'Request Submitted',
  submissionErrorTitle: 'Error',
  submissionError: 'Unable to submit request, please try again',
} as const;
