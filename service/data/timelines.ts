import { ExpectedServiceTimelineStrings as strings } from '#/strings/ExpectedServiceTimelineStrings';
import { getNow, toTime } from '../clock';
import type { ExpectedServiceTimeline } from '../schema.generated';

/** How soon the client wants the service. */
export type Timeline = {
  key: ExpectedServiceTimeline;
  label: string;
  expectedArrivalTimestamp: string | null;
  validatedAt: string;
};

const timelines: Record<ExpectedServiceTimeline, [label: string, hours: number | null]> = {
  ASAP: [strings.expectedServiceTimeAsapTitle, 4],
  SAME_DAY: [strings.expectedServiceTimeSameDayTitle, 10],
  BY_NEXT_BUSINESS_DAY: [strings.expectedServiceTimeNextDayTitle, 30],
  WITHIN_7_DAYS: [strings.expectedServiceTimeNextSevenDaysTitle, 7 * 24],
  FLEXIBLE: [strings.expectedServiceTimeFlexibleTitle, null],
};

/** In the order in which the app offers them. */
export const timelineKeys = Object.keys(timelines) as ExpectedServiceTimeline[];

export function createTimeline(key: ExpectedServiceTimeline, wantedAt: string): Timeline {
  const [label, hours] = timelines[key];
  return {
    key,
    label,
    expectedArrivalTimestamp: hours === null ? null : toTime(Date.parse(wantedAt) + hours * 60 * 60 * 1000),
    validatedAt: wantedAt,
  };
}

/**
 * Whether the expected time of arrival is still ahead. Otherwise users choose a new timeline when they ask
 * another vendor.
 */
export const isTimelineValid = ({ expectedArrivalTimestamp }: Timeline): boolean =>
  expectedArrivalTimestamp === null || expectedArrivalTimestamp > getNow();
