/** Read by the welcome banner, the rows and the work-order codes; `#/strings/DailyMenuStrings` holds the rest. */
export const DailyMenuStrings = {
  bannerTitle: 'Welcome, {0}!',
  comingSoon: 'Coming soon',
  mpLabel: '{0} - MP',
} as const;
