import type { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import type { ExpectedServiceTimelineOption } from './expectedServiceTimeline';

/** What takes the place of a timeline that can no longer be had. */
export type NewSchedulingTimeline = {
  expectedServiceTimeline: ExpectedServiceTimelineOption;
  firstVisitSchedulingNotes: string;
};

export type ChooseNewSchedulingTimelineParams = {
  facilityId: string;
  /** The one that can no longer be had. */
  initialExpectedServiceTimeline: { key: ExpectedServiceTimeline; expectedArrivalTimestamp: string | null };
  initialFirstVisitSchedulingNotes: string;
  /**
   * Sends the work order with the new timeline. Until a returned promise settles, the screen is busy. `close`
   * leaves the screen, unless the person has left it before.
   */
  onSubmit(choice: NewSchedulingTimeline, close: () => void): unknown;
};
