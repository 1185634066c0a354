import { AnalyticsEventName } from '#/analytics/events';

type Info = { notification_type: string | null; title: string | null; body: string | null };

/** Returns the analytics properties for a push message. */
export function pushNotificationEventBuilder(eventName: string, info: Info | null) {
  return {
    campaign: {
      name: info?.notification_type ?? null,
      medium: 'Push',
      content: info && `${info.title}\n ${info.body}`,
      source: null,
    },
    ...(eventName === AnalyticsEventName.PUSH_NOTIFICATION_TAPPED && { action: 'Open' }),
  };
}

const text = (value: unknown) => (typeof value === 'string' ? value : null);

/** Returns the path that a message opens. Its address may or may not have a scheme and a host. */
export function getNotificationPath(data: Record<string, unknown>): string | null {
  return text(data.url)?.replace(/^\w+:\/\/[^/]*/, '') ?? null;
}

export const getNotificationType = (data: Record<string, unknown>) => text(data.notification_type);
