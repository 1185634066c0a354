export { loggingMessaging as messaging } from './loggingMessaging';
