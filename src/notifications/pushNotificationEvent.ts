import { AnalyticsEventName } from '#/analytics/events';

type Info = { notification_type: string | null; title: string | null; body: string | null };

/** What analytics hears of a push message. */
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

/** The path that a message leads to; its address may come with or without a scheme and a host. */
export function getNotificationPath(data: Record<string, unknown>): string | null {
  return text(data.url)?.replace(/^\w+:\/\/[^/]*/, '') ?? null;
}

export const getNotificationType = (data: Record<string, unknown>) => text(data.notification_type);
