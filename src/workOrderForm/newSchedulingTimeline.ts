import type { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import type { ExpectedServiceTimelineOption } from './expectedServiceTimeline';

/** The user's new choice after a timeline has expired. */
export type NewSchedulingTimeline = {
  expectedServiceTimeline: ExpectedServiceTimelineOption;
  firstVisitSchedulingNotes: string;
};

export type ChooseNewSchedulingTimelineParams = {
  facilityId: string;
  /** The expired timeline. */
  initialExpectedServiceTimeline: { key: ExpectedServiceTimeline; expectedArrivalTimestamp: string | null };
  initialFirstVisitSchedulingNotes: string;
  /**
   * Sends the work order with the new timeline. The screen is busy until the returned promise settles. `close` closes
   * the screen, unless the user has already left it.
   */
  onSubmit(choice: NewSchedulingTimeline, close: () => void): unknown;
};
