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

/** A function that can change every event before it is sent. */
export type Enrichment = (event: AnalyticsEvent) => AnalyticsEvent;

export type AnalyticsClient = {
  enrich(enrichment: Enrichment): void;
  /** Starts to track analytics sessions, and reports the id of the first one. */
  trackSession(onStart: (sessionId: number) => void): void;
  track(event: string, properties: Values): void;
  screen(name: string, properties: Values): void;
  identify(userId: string, traits: Values): void;
  group(groupId: string, traits: Values): void;
  /** Forgets the user. Until then, all events name the user, and new traits are added to the earlier ones. */
  reset(): void;
};

/** Returns the values as they are sent, without the missing ones. */
export const toPlainValues = (values: Values) => JSON.parse(JSON.stringify(values));

/**
 * An analytics client that writes its events to the console. It keeps the user and applies the enrichments as
 * the real client does.
 */
export function createLoggingAnalytics(): AnalyticsClient {
  const enrichments: Enrichment[] = [];
  let user: Pick<AnalyticsEvent, 'userId' | 'traits'> = {};

  const send = (event: AnalyticsEvent) => {
    const named: AnalyticsEvent = { ...event, userId: user.userId };
    const sent = enrichments.reduce((current, enrich) => enrich(current), named);
    console.debug('Analytics:', JSON.stringify(sent));
  };

  return {
    enrich: (enrichment) => enrichments.push(enrichment),
    trackSession: (onStart) => onStart(Date.now()),
    track: (event, properties) => send({ type: 'track', event, properties }),
    screen: (name, properties) => send({ type: 'screen', name, properties }),
    identify(userId, traits) {
      user = { userId, traits: { ...user.traits, ...toPlainValues(traits) } };
      send({ type: 'identify', traits: user.traits });
    },
    group: (groupId, traits) => send({ type: 'group', groupId, traits }),
    reset() {
      user = {};
    },
  };
}
