import type { AnalyticsClient, AnalyticsEvent, Enrichment } from './analyticsClient';

/** Runs the same enrichment steps as the real client and writes what would have been sent to the console. */
export function createLoggingAnalytics(): AnalyticsClient {
  const enrichments: Enrichment[] = [];

  const send = (event: AnalyticsEvent) => {
    const sent = enrichments.reduce((current, enrich) => enrich(current), event);
    console.debug('Analytics:', JSON.stringify(sent));
  };

  return {
    enrich: (enrichment) => enrichments.push(enrichment),
    trackSession: (onLoaded) => onLoaded(Date.now()),
    track: (event, properties) => send({ type: 'track', event, properties }),
    screen: (name, properties) => send({ type: 'screen', name, properties }),
    identify: (userId, traits) => send({ type: 'identify', userId, traits }),
    group: (groupId, traits) => send({ type: 'group', groupId, traits }),
  };
}
