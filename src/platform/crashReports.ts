import { settings } from '#/settings';
import { type CrashReports, loggingCrashReports } from './loggingCrashReports';

/** Keeps private data out of the reports: console messages, and the signed addresses of photos. */
const discretion = (Sentry: typeof import('@sentry/react-native')) => ({
  integrations: [Sentry.breadcrumbsIntegration({ console: false })],
  // The package passes this option to iOS, but has no type for it.
  enableNetworkBreadcrumbs: false,
});

function createSentryReports(dsn: string): CrashReports {
  const Sentry = require('@sentry/react-native') as typeof import('@sentry/react-native');
  return {
    start: (environment) =>
      Sentry.init({
        dsn,
        environment,
        initialScope: { tags: { application: settings.crashReportsApp } },
        ...discretion(Sentry),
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
