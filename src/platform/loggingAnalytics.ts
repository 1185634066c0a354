type Values = Record<string, unknown>;

export type AnalyticsEvent = {
  type: 'track' | 'screen' | 'identify' | 'group' | 'alias';
  event?: string;
  name?: string;
  userId?: string;
  groupId?: string;
  properties?: Values;
  traits?: Values;
  integrations?: Values;
};

/** A step that every event passes before it is sent. */
export type Enrichment = (event: AnalyticsEvent) => AnalyticsEvent;

export type AnalyticsClient = {
  enrich(enrichment: Enrichment): void;
  /** Keeps an analytics session; reports its id whenever one begins. */
  trackSession(onStart: (sessionId: number) => void): void;
  track(event: string, properties: Values): void;
  screen(name: string, properties: Values): void;
  identify(userId: string, traits: Values): void;
  group(groupId: string, traits: Values): void;
};

/** Runs the same enrichment steps as the real client and writes what would have been sent to the console. */
export function createLoggingAnalytics(): AnalyticsClient {
  const enrichments: Enrichment[] = [];

  const send = (event: AnalyticsEvent) => {
    const sent = enrichments.reduce((current, enrich) => enrich(current), event);
    console.debug('Analytics:', JSON.stringify(sent));
  };

  return {
    enrich: (enrichment) => enrichments.push(enrichment),
    trackSession: (onStart) => onStart(Date.now()),
    track: (event, properties) => send({ type: 'track', event, properties }),
    screen: (name, properties) => send({ type: 'screen', name, properties }),
    identify: (userId, traits) => send({ type: 'identify', userId, traits }),
    group: (groupId, traits) => send({ type: 'group', groupId, traits }),
  };
}
