import { settings } from '#/settings';
import { type CrashReports, loggingCrashReports } from './loggingCrashReports';

function createSentryReports(dsn: string): CrashReports {
  const Sentry = require('@sentry/react-native') as typeof import('@sentry/react-native');
  return {
    start: (environment) =>
      Sentry.init({
        dsn,
        environment,
        initialScope: { tags: { application: settings.crashReportsApp } },
        // Console messages and the signed addresses of photos are private. `createGraphqlClient` reports its own requests.
        integrations: [Sentry.breadcrumbsIntegration({ console: false, fetch: false })],
        enableNetworkBreadcrumbs: false,
      }),
    addBreadcrumb: (category, message) => Sentry.addBreadcrumb({ category, message, level: 'info' }),
    captureException: (error, extra) => void Sentry.captureException(error, { extra }),
    captureMessage: (message, extra) => void Sentry.captureMessage(message, { extra }),
    setUser: (user) => Sentry.setUser(user),
  };
}

export const crashReports = settings.crashReportsDsn
  ? createSentryReports(settings.crashReportsDsn)
  : loggingCrashReports;
