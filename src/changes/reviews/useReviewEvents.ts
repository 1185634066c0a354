import { useEffect } from 'react';
import { EventType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { useTrackScreen } from '#/analytics/useTrackScreen';

/** Whose work is reviewed, and on which work order. */
export type ReviewSubject = {
  vendor: { id: string };
  workOrder: { id: string; correlationId: string | null };
};

const getIds = ({ vendor, workOrder }: ReviewSubject) => ({
  work_order_id: workOrder.id,
  vendor_id: vendor.id,
  correlation_id: workOrder.correlationId,
});

/** Reports what is pressed in a review. */
export function useReviewEvents(subject: ReviewSubject) {
  const track = useTrack();
  return (trackingId: string, extra?: Record<string, unknown>): void =>
    track(EventType.ButtonClicked, undefined, { trackingId, ...getIds(subject), ...extra });
}

/** Reports that a review is looked at, once for each subject. */
export function useReviewScreenEvent(name: string, subject: ReviewSubject, extra?: Record<string, unknown>) {
  const trackScreen = useTrackScreen();
  useEffect(() => trackScreen(name, { ...getIds(subject), ...extra }), [subject.workOrder.id]);
}
