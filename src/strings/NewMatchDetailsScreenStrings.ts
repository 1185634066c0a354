export const NewMatchDetailsScreenStrings = {
  pricingSectionTitle: 'Pricing',
  pricingSectionHourlyRate: 'Hourly Rate',
  pricingSectionMinimumCharge: 'Minimum Charge',
  pricingSectionDisclaimer:
    'Actual rates may differ depending on the complexity of the job or parts required.',
  customerReviewsSectionTitle: 'Customer Reviews',
  customerReviewsSectionFavoritedBy: 'Favorited by',
  customerReviewsSectionVendorScore: 'Vendor Score',
  customerReviewsSectionJobsCompleted: 'Jobs Completed',
  customerReviewsSectionFirstTimeFixRate: '1st Time Fix Rate',
  notAvailable: 'Not available',
  skillsSectionTitle: '{0} Skills',
  selectVendorButton: 'Select Vendor',
} as const;
