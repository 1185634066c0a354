import type { AnalyticsEvent } from '#/platform/loggingAnalytics';

type SentEvent = AnalyticsEvent & { properties: Record<string, unknown> };

/** Returns a list that receives all further events for analytics, and calls `onEvent` for each of them. */
export function followAnalytics(onEvent?: (event: SentEvent) => void): SentEvent[] {
  const events: SentEvent[] = [];
  jest.spyOn(console, 'debug').mockImplementation((source, text) => {
    if (source !== 'Analytics:') return;
    const event = JSON.parse(text);
    events.push(event);
    onEvent?.(event);
  });
  return events;
}
