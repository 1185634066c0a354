import { formatTimestamp, parseTimestamp, TimestampFormat } from '#/formatting/dates';
import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { ExpectedServiceTimelineStrings } from '#/strings/ExpectedServiceTimelineStrings';
import { format } from '#/strings/StringTable';
import type { Facility_ExpectedServiceTimelineField_GetExpectedServiceTimelinesQuery } from './ExpectedServiceTimelineField.generated';

/** An option for how soon a vendor comes, with the promised arrival time. */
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

/** Returns the title of a timeline. Timelines that the app doesn't know count as flexible. */
export const getExpectedServiceTimelineTitle = (timeline: ExpectedServiceTimeline): string =>
  titles[timeline] ?? ExpectedServiceTimelineStrings.expectedServiceTimeFlexibleTitle;

const timelinesWithArrival: ExpectedServiceTimeline[] = [
  ExpectedServiceTimeline.SameDay,
  ExpectedServiceTimeline.ByNextBusinessDay,
  ExpectedServiceTimeline.Within_7Days,
];

/** Returns a note about fees or about the vendor's arrival time. Without a time zone, it uses the device's. */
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

/** Returns a timeline's title and description, on two lines. */
export function formatExpectedServiceTimeline(
  timeline: ExpectedServiceTimeline,
  arrival?: string | null,
  timeZone?: string | null,
): string {
  const title = getExpectedServiceTimelineTitle(timeline);
  const description = getExpectedServiceTimelineDescription(timeline, arrival, timeZone);
  return description ? `${title}\n(${description})` : title;
}

const getMoment = (timestamp: string | null | undefined) => parseTimestamp(timestamp)?.getTime();

/** Returns whether the timeline has changed. If the user chooses the same one again, it may have a new arrival time. */
export const isTimelineChanged = (
  timeline: ExpectedServiceTimelineOption | null,
  workOrder: {
    expectedServiceTimeline: { key: ExpectedServiceTimeline } | null;
    firstVisitExpectedArrivalTime: string | null;
  },
): boolean =>
  timeline?.key !== workOrder.expectedServiceTimeline?.key ||
  getMoment(timeline?.expectedArrivalTimestamp) !== getMoment(workOrder.firstVisitExpectedArrivalTime);
