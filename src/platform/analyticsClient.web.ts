export { createLoggingAnalytics as createAnalyticsClient } from './loggingAnalytics';
