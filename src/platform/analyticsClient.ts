import type { SegmentEvent } from '@segment/analytics-react-native';
import {
  type AnalyticsClient,
  type AnalyticsEvent,
  createLoggingAnalytics,
  type Enrichment,
} from './loggingAnalytics';

export type { AnalyticsClient, AnalyticsEvent, Enrichment };

type Values = Record<string, unknown>;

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
    trackSession(onStart) {
      let reported = 0;
      class SessionPlugin extends AmplitudeSessionPlugin {
        // The session begins with the first event that passes, and another one after a long break.
        override async execute(event: SegmentEvent) {
          const passed = await super.execute(event);
          if (this.sessionId > 0 && this.sessionId !== reported) {
            reported = this.sessionId;
            onStart(reported);
          }
          return passed;
        }
      }
      client.add({ plugin: new SessionPlugin() });
    },
    track: (event, properties) => void client.track(event, segmentTraits(properties)),
    screen: (name, properties) => void client.screen(name, segmentTraits(properties)),
    identify: (userId, traits) => void client.identify(userId, segmentTraits(traits)),
    group: (groupId, traits) => void client.group(groupId, segmentTraits(traits)),
  };
}
