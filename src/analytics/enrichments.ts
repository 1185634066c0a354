import type { Enrichment } from '#/platform/analyticsClient';
import { crashReports } from '#/platform/crashReports';
import { recording } from '#/platform/recording';

const text = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Adds the app's name and version to an event. */
export const appContextAnnotator =
  (application: string, version: string): Enrichment =>
  (event) =>
    event.type === 'track' || event.type === 'screen'
      ? { ...event, properties: { ...event.properties, application, application_version: version } }
      : event;

/** Identifies the user in crash reports. */
export const crashReportsIdentifier: Enrichment = (event) => {
  if (event.type === 'identify') {
    crashReports.setUser({
      id: event.userId,
      username: text(event.traits?.username),
      email: text(event.traits?.email),
      ip_address: '{{auto}}',
    });
  }
  return event;
};

/** Identifies the user in the session recording. */
export const recordingIdentifier: Enrichment = (event) => {
  if (event.type === 'identify' && event.userId) {
    recording.identify(event.userId, {
      displayName: text(event.traits?.name),
      email: text(event.traits?.email),
      account_type: text(event.traits?.account_type),
    });
  }
  return event;
};

const groupKeys = {
  client: 'client_id',
  vendor: 'vendor_id',
  facility: 'facility_id',
  work_order: 'work_order_id',
};

/** Groups an event by the organization, vendor, facility and work order in its properties. */
export const groupsAssigner: Enrichment = (event) => {
  if (event.type !== 'track' && event.type !== 'screen') return event;
  const groups = Object.fromEntries(
    Object.entries(groupKeys).flatMap(([group, key]) => {
      const id = event.properties?.[key];
      return id ? [[group, id]] : [];
    }),
  );
  return { ...event, integrations: { ...event.integrations, Amplitude: { groups } } };
};
