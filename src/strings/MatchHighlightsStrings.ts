export const MatchHighlightsStrings = {
  servicesMaintenancePlanLabel: 'Services maintenance plan',
  timeToOnsiteLabel: 'Typically onsite within 1 day',
  timeToOnsiteLabel_plural: 'Typically onsite within {0} days',
  previouslyHiredLabel: 'Previously hired',
} as const;
