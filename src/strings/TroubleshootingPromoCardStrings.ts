export const TroubleshootingPromoCardStrings = {
  title: 'Troubleshooting Available!',
  description: 'Try some tips that could fix the issue you’re experiencing.',
  action: 'Get Started',
} as const;
