export const AppUpdateStrings = {
  update: 'Time to update!',
  updateLabel: 'Update Now',
  notice:
    'The new version of the app has the latest features, and has a more reliable and enhanced performance.',
} as const;
