/** The greeting and two labels. Most other texts of the daily menu are in `#/strings/DailyMenuStrings`. */
export const DailyMenuStrings = {
  bannerTitle: 'Welcome, {0}!',
  comingSoon: 'Coming soon',
  mpLabel: '{0} - MP',
} as const;
