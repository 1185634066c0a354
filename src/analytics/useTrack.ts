import { useState } from 'react';
import { useValueRef } from '#/hooks/useValueRef';
import { useAnalyticsContext } from './AnalyticsContextProvider';
import { useAnalytics } from './AnalyticsProvider';
import { AnalyticsEventSource, AnalyticsEventType } from './events';
import { useFeatureFlags } from './FeatureFlagsProvider';
import { formatAnalyticsDict } from './formatAnalyticsDict';
import { useScreenNameTracking } from './ScreenNameProvider';

type Values = Record<string, unknown>;

/** Returns a tracking id for an element that has none: its screen, label and type. */
export const generateTrackingId = (screenName: string, label?: unknown, elementType?: unknown): string =>
  `${screenName}_${label ?? 'unlabeled'}_${elementType ?? 'element'}`.toLowerCase().replace(/[-\s/]/g, '_');

/**
 * Returns a function that sends analytics events: `track(eventName, properties, extra)`. Values in `extra`
 * replace all others. The function keeps its identity.
 */
export function useTrack() {
  const { client } = useAnalytics();
  const { context } = useAnalyticsContext();
  const { featureFlags } = useFeatureFlags();
  const { screenContext } = useScreenNameTracking();
  const latest = useValueRef({ client, context, featureFlags, screenName: screenContext.currentScreenName });

  const [track] = useState(() => (eventName: string, properties?: Values, extra?: Values): void => {
    const { client, context, featureFlags, screenName } = latest.current;
    client.track(
      eventName,
      formatAnalyticsDict({
        ...context,
        ...properties,
        featureFlags: featureFlags.join(','),
        eventSource: AnalyticsEventSource.FRONTEND,
        eventType: properties && AnalyticsEventType.ANALYTICS,
        trackingId:
          properties?.trackingId ??
          generateTrackingId(screenName, properties?.label, properties?.elementType),
        ...extra,
      }),
    );
  });
  return track;
}
