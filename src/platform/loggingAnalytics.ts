import { Platform } from 'react-native';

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
  /** Forgets the user. Until then all events name them, and what is told of a user adds to what is known. */
  reset(): void;
};

/** Values as they are sent: those that are missing are left out. */
export const toPlainValues = (values: Values) => JSON.parse(JSON.stringify(values));

/** In the browser this is `dir`, because Expo copies what `debug` prints to the terminal, where it hides all else. */
const method = Platform.OS === 'web' ? 'dir' : 'debug';

/**
 * Keeps the user and runs the same enrichment steps as the real client, and writes what would have been sent to the
 * console.
 */
export function createLoggingAnalytics(): AnalyticsClient {
  const enrichments: Enrichment[] = [];
  let user: Pick<AnalyticsEvent, 'userId' | 'traits'> = {};

  const send = (event: AnalyticsEvent) => {
    const named: AnalyticsEvent = { ...event, userId: user.userId };
    const sent = enrichments.reduce((current, enrich) => enrich(current), named);
    console[method](`Analytics: ${JSON.stringify(sent)}`);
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
