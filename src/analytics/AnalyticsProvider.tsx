import { type ReactNode, useEffect, useState } from 'react';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { type AnalyticsClient, createAnalyticsClient } from '#/platform/analyticsClient';
import {
  appContextAnnotator,
  crashReportsIdentifier,
  groupsAssigner,
  recordingIdentifier,
} from './enrichments';

type Value = { client: AnalyticsClient; sessionId: number | null };

const [Provider, useAnalytics] = createRequiredContext<Value>('AnalyticsProvider is not detected.');

export { useAnalytics };

type Props = {
  segmentWriteKey: string | undefined;
  appName: string;
  version: string;
  children: ReactNode;
};

/** Provides the analytics client, and adds the enrichments that every event passes. */
export function AnalyticsProvider({ segmentWriteKey, appName, version, children }: Props) {
  const [client] = useState(() => createAnalyticsClient(segmentWriteKey));
  const [sessionId, setSessionId] = useState<number | null>(null);

  useEffect(() => {
    client.enrich(appContextAnnotator(appName, version));
    client.trackSession(setSessionId);
    client.enrich(crashReportsIdentifier);
    client.enrich(recordingIdentifier);
    client.enrich(groupsAssigner);
  }, [client]);

  return <Provider value={{ client, sessionId }}>{children}</Provider>;
}

/** Returns the id of the analytics session, which the app sends with its requests. Null until it is known. */
export const useSessionId = (): number | null => useAnalytics().sessionId;
