import type { SegmentEvent } from '@segment/analytics-react-native';
import { createLoggingAnalytics } from './loggingAnalytics';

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
  /** Keeps an analytics session; reports its id, or null, once it has been loaded. */
  trackSession(onLoaded: (sessionId: number | null) => void): void;
  track(event: string, properties: Values): void;
  screen(name: string, properties: Values): void;
  identify(userId: string, traits: Values): void;
  group(groupId: string, traits: Values): void;
};

export function createAnalyticsClient(writeKey: string | undefined): AnalyticsClient {
  return writeKey ? createSegmentClient(writeKey) : createLoggingAnalytics();
}

function createSegmentClient(writeKey: string): AnalyticsClient {
  const { createClient, EventPlugin, PluginType } =
    require('@segment/analytics-react-native') as typeof import('@segment/analytics-react-native');
  const { AmplitudeSessionPlugin } =
    require('@segment/analytics-react-native-plugin-amplitude-session') as typeof import('@segment/analytics-react-native-plugin-amplitude-session');

  const client = createClient({ writeKey, trackAppLifecycleEvents: true });
  const segmentTraits = (values: Values) => JSON.parse(JSON.stringify(values));

  return {
    enrich(enrichment) {
      class EnrichmentPlugin extends EventPlugin {
        override type = PluginType.enrichment;
        override execute(event: SegmentEvent) {
          return enrichment(event as AnalyticsEvent) as SegmentEvent;
        }
      }
      client.add({ plugin: new EnrichmentPlugin() });
    },
    trackSession(onLoaded) {
      const plugin = new AmplitudeSessionPlugin();
      client.onPluginLoaded((loaded) => {
        if (loaded === plugin) onLoaded(plugin.sessionId > 0 ? plugin.sessionId : null);
      });
      client.add({ plugin });
    },
    track: (event, properties) => void client.track(event, segmentTraits(properties)),
    screen: (name, properties) => void client.screen(name, segmentTraits(properties)),
    identify: (userId, traits) => void client.identify(userId, segmentTraits(traits)),
    group: (groupId, traits) => void client.group(groupId, segmentTraits(traits)),
  };
}
