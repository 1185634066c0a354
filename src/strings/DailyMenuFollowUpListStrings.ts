import { ActivityType } from '#/graphql/schema.generated';

export const DailyMenuFollowUpListStrings = {
  title: 'Follow Up List',
  emptyState: 'No work orders sitting idle.',
  activityType: {
    [ActivityType.SourcingParts]: 'Awaiting Parts',
    [ActivityType.TavoReview]: 'Awaiting Quote',
    [ActivityType.Scheduling]: 'Awaiting Scheduling',
  },
  description: 'No new activity for {0} day',
  description_plural: 'No new activity for {0} days',
  descriptionMax: 'No new activity for 7+ days',
  additionalDetails: {
    title: 'Follow up with the vendor',
  },
} as const;
