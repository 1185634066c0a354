export { loggingCrashReports as crashReports } from './loggingCrashReports';
