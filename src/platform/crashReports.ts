import { settings } from '#/settings';
import { type CrashReports, loggingCrashReports } from './loggingCrashReports';

/** What is written to the console, and the addresses of photos with their signatures, are no business of a report. */
const discretion = (Sentry: typeof import('@sentry/react-native')) => ({
  integrations: [Sentry.breadcrumbsIntegration({ console: false })],
  // An option of the iPhone's side, which the package hands on without a type for it.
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
