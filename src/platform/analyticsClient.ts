import type { SegmentEvent } from '@segment/analytics-react-native';
import {
  type AnalyticsClient,
  type AnalyticsEvent,
  createLoggingAnalytics,
  type Enrichment,
  toPlainValues,
} from './loggingAnalytics';

export type { AnalyticsClient, AnalyticsEvent, Enrichment };

export function createAnalyticsClient(writeKey: string | undefined): AnalyticsClient {
  return writeKey ? createSegmentClient(writeKey) : createLoggingAnalytics();
}

function createSegmentClient(writeKey: string): AnalyticsClient {
  const { createClient, EventPlugin, PluginType } =
    require('@segment/analytics-react-native') as typeof import('@segment/analytics-react-native');
  const { AmplitudeSessionPlugin } =
    require('@segment/analytics-react-native-plugin-amplitude-session') as typeof import('@segment/analytics-react-native-plugin-amplitude-session');

  const client = createClient({ writeKey, trackAppLifecycleEvents: true });

  // The client forgets a user step by step: an event that comes meanwhile would still name them.
  let forgotten = Promise.resolve();
  const send = (event: () => Promise<void>) => void forgotten.then(event);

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
    track: (event, properties) => send(() => client.track(event, toPlainValues(properties))),
    screen: (name, properties) => send(() => client.screen(name, toPlainValues(properties))),
    identify: (userId, traits) => send(() => client.identify(userId, toPlainValues(traits))),
    group: (groupId, traits) => send(() => client.group(groupId, toPlainValues(traits))),
    reset() {
      forgotten = forgotten.then(() => client.reset()).catch(() => {});
    },
  };
}
