import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { ExpectedServiceTimelineStrings } from '#/strings/ExpectedServiceTimelineStrings';
import { format } from '#/strings/StringTable';
import type { Facility_ExpectedServiceTimelineField_GetExpectedServiceTimelinesQuery } from './ExpectedServiceTimelineField.generated';

/** How soon a vendor can be on site, with the arrival time that is promised for it. */
export type ExpectedServiceTimelineOption = NonNullable<
  Facility_ExpectedServiceTimelineField_GetExpectedServiceTimelinesQuery['expectedServiceTimelines']
>[number];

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

const timelinesWithArrival: ExpectedServiceTimeline[] = [
  ExpectedServiceTimeline.SameDay,
  ExpectedServiceTimeline.ByNextBusinessDay,
  ExpectedServiceTimeline.Within_7Days,
];

/** What goes with a timeline: its price, or by when the vendor arrives. The device's zone when none is given. */
export function getExpectedServiceTimelineDescription(
  timeline: ExpectedServiceTimeline,
  arrival?: string | null,
  timeZone?: string | null,
): string | undefined {
  if (timeline === ExpectedServiceTimeline.Asap) {
    return ExpectedServiceTimelineStrings.expectedServiceTimeAsapDescription;
  }
  if (!arrival || !timelinesWithArrival.includes(timeline)) return undefined;
  return format(
    ExpectedServiceTimelineStrings.expectedFirstVisitArrivalTimestamp,
    formatTimestamp(arrival, TimestampFormat.TIME_DATE_ZONED, { timeZone }),
  );
}

/** Both in one text, on two lines. */
export function formatExpectedServiceTimeline(
  timeline: ExpectedServiceTimeline,
  arrival?: string | null,
  timeZone?: string | null,
): string {
  const title = getExpectedServiceTimelineTitle(timeline);
  const description = getExpectedServiceTimelineDescription(timeline, arrival, timeZone);
  return description ? `${title}\n(${description})` : title;
}

/** A timeline that was chosen anew promises another arrival, though it may be of the same kind. */
export const isTimelineChanged = (
  timeline: ExpectedServiceTimelineOption | null,
  workOrder: {
    expectedServiceTimeline: { key: ExpectedServiceTimeline } | null;
    firstVisitExpectedArrivalTime: string | null;
  },
): boolean =>
  timeline?.key !== workOrder.expectedServiceTimeline?.key ||
  (timeline?.expectedArrivalTimestamp ?? null) !== workOrder.firstVisitExpectedArrivalTime;
