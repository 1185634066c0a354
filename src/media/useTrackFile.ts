import type { AnalyticsEventName } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { parseFileUrl } from './parseFileUrl';

type FileEvent = AnalyticsEventName.FILE_DOWNLOADED | AnalyticsEventName.FILE_DELETED;

/** Reports to analytics that a file was downloaded or deleted, if its address contains a file name. */
export function useTrackFile() {
  const track = useTrack();
  return (event: FileEvent, url: string, trackingId?: string): void => {
    const file = parseFileUrl(url);
    if (file) track(event, { trackingId, ...file });
  };
}
