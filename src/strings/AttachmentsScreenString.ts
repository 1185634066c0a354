export const AttachmentsScreenString = {
  title: 'Add Photos',
  subtitle: 'Upload photos to help the technician diagnose the issue more easily.',
  nextButtonLabel: 'Next',
  skipButtonLabel: 'Skip',
} as const;
