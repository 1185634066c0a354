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

  // Until the client is ready, it only collects events, and doesn't know the user from the last launch yet.
  const whenReady = new Promise<unknown>((resolve) => client.isReady.onChange(resolve));

  // The client forgets a user in several steps. Events wait until the last step, because they could still name the user
  // before.
  let forgotten = Promise.resolve();
  const send = (event: () => Promise<void>) => void forgotten.then(event);

  const forget = async () => {
    await whenReady;
    const { userId } = await client.userInfo.get(true);
    // Without a user id there is nobody to forget, so the anonymous user stays the same.
    if (userId) await client.reset();
  };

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
      let isReported = false;
      class SessionPlugin extends AmplitudeSessionPlugin {
        // The plugin starts a session with the first event that passes.
        override async execute(event: SegmentEvent) {
          const passed = await super.execute(event);
          if (this.sessionId > 0 && !isReported) {
            isReported = true;
            onStart(this.sessionId);
          }
          return passed;
        }
      }
      client.add({ plugin: new SessionPlugin() });
    },
    track: (event, properties) => send(() => client.track(event, toPlainValues(properties))),
    screen: (name, properties) => send(() => client.screen(name, toPlainValues(properties))),
    identify(userId, traits) {
      const lastForgotten = forgotten;
      const introduce = () => client.identify(userId, toPlainValues(traits));
      // Wait until the client is ready. A collected event could name a user who has signed out by then.
      void whenReady.then(() => lastForgotten === forgotten && send(introduce));
    },
    group: (groupId, traits) => send(() => client.group(groupId, toPlainValues(traits))),
    reset() {
      forgotten = forgotten.then(forget).catch(() => {});
    },
  };
}
