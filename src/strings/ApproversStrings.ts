export const ApproversStrings = {
  title: 'Approvers',
  close: 'Close',
  subtitle: 'Contact someone from your organization to increase the approved spend on this work order.',
  footer: 'What happens when the approved spend is increased? Visit Tavo’s guide to learn more.',
  footerLink: 'Learn More',
} as const;
