/**
 * Texts for the welcome banner, the rows and the work order codes. All others are in
 * `#/strings/DailyMenuStrings`.
 */
export const DailyMenuStrings = {
  bannerTitle: 'Welcome, {0}!',
  comingSoon: 'Coming soon',
  mpLabel: '{0} - MP',
} as const;
