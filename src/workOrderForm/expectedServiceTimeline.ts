import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { ExpectedServiceTimelineStrings } from '#/strings/ExpectedServiceTimelineStrings';

const titles: Partial<Record<ExpectedServiceTimeline, string>> = {
  [ExpectedServiceTimeline.Asap]: ExpectedServiceTimelineStrings.expectedServiceTimeAsapTitle,
  [ExpectedServiceTimeline.SameDay]: ExpectedServiceTimelineStrings.expectedServiceTimeSameDayTitle,
  [ExpectedServiceTimeline.ByNextBusinessDay]: ExpectedServiceTimelineStrings.expectedServiceTimeNextDayTitle,
  [ExpectedServiceTimeline.Within_7Days]:
    ExpectedServiceTimelineStrings.expectedServiceTimeNextSevenDaysTitle,
};

/** How soon a vendor is expected. A timeline that the app doesn't know counts as flexible. */
export const getExpectedServiceTimelineTitle = (timeline: ExpectedServiceTimeline): string =>
  titles[timeline] ?? ExpectedServiceTimelineStrings.expectedServiceTimeFlexibleTitle;
