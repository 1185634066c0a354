import { useState } from 'react';
import { useValueRef } from '#/hooks/useValueRef';
import { useAnalyticsContext } from './AnalyticsContextProvider';
import { useAnalytics } from './AnalyticsProvider';
import { AnalyticsEventSource } from './events';
import { useFeatureFlags } from './FeatureFlagsProvider';
import { formatAnalyticsDict } from './formatAnalyticsDict';

/** Returns a function that reports that the user views a screen. The function keeps its identity. */
export function useTrackScreen() {
  const { client } = useAnalytics();
  const { context } = useAnalyticsContext();
  const { featureFlags } = useFeatureFlags();
  const latest = useValueRef({ client, context, featureFlags });

  const [trackScreen] = useState(() => (screenName: string, properties?: Record<string, unknown>): void => {
    const { client, context, featureFlags } = latest.current;
    client.screen(
      screenName,
      formatAnalyticsDict({
        ...context,
        featureFlags: featureFlags.join(','),
        eventSource: AnalyticsEventSource.FRONTEND,
        ...properties,
      }),
    );
  });
  return trackScreen;
}
