import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';

const env = (name: string, fallback = ''): string => process.env[name] ?? fallback;

// An empty address stands for the origin that a browser build was loaded from.
const service = env('TAVO_SERVICE_URL', 'http://localhost:4000');

/** The build's settings. README.md lists them all with their meaning. */
const settings = {
  buildType: env('TAVO_BUILD_TYPE', 'release'),
  apiHosts: {
    local: env('TAVO_API_HOST_LOCAL', service),
    staging: env('TAVO_API_HOST_STAGING', service),
    production: env('TAVO_API_HOST_PRODUCTION', service),
    demo: env('TAVO_API_HOST_DEMO', service),
    sales: env('TAVO_API_HOST_SALES', service),
  },
  webAppPrefixes: {
    staging: env('TAVO_WEB_APP_STAGING', 'https://staging.tavo.example'),
    sales: env('TAVO_WEB_APP_SALES', 'https://sales.tavo.example'),
    production: env('TAVO_WEB_APP_PRODUCTION', 'https://app.tavo.example'),
  },
  staffDomain: env('TAVO_STAFF_DOMAIN', 'staff.tavo.example'),
  supportPhone: env('TAVO_SUPPORT_PHONE', '+1 555 010 0100'),
  supportEmail: env('TAVO_SUPPORT_EMAIL', 'support@tavo.example'),
  iosAppId: env('TAVO_IOS_APP_ID', '0000000000'),
  androidAppId: env('TAVO_ANDROID_APP_ID', 'example.tavo.fm'),
  analyticsWriteKeys: {
    release: env('TAVO_ANALYTICS_KEY_RELEASE'),
    alpha: env('TAVO_ANALYTICS_KEY_ALPHA'),
    debug: env('TAVO_ANALYTICS_KEY_DEBUG'),
  },
  crashReportsDsn: env('TAVO_CRASH_REPORTS_DSN'),
  messagingKeys: {
    appId: env('TAVO_MESSAGING_APP_ID'),
    ios: env('TAVO_MESSAGING_IOS_KEY'),
    android: env('TAVO_MESSAGING_ANDROID_KEY'),
  },
  sessionRecordingOrg: env('TAVO_SESSION_RECORDING_ORG'),
  supportChatKey: env('TAVO_SUPPORT_CHAT_KEY'),
};

export type Settings = typeof settings;

const config: ExpoConfig = {
  name: 'TavoFMv2',
  slug: 'tavo-fm',
  scheme: 'tavofm',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  runtimeVersion: { policy: 'appVersion' },
  updates: { url: env('TAVO_UPDATES_URL') || undefined, checkAutomatically: 'ON_LOAD' },
  ios: { bundleIdentifier: env('TAVO_IOS_BUNDLE_ID', 'example.tavo.fm') },
  android: { package: env('TAVO_ANDROID_APP_ID', 'example.tavo.fm') },
  web: { bundler: 'metro', output: 'single' },
  plugins: ['expo-secure-store', 'expo-font'],
  experiments: { reactCompiler: true },
  extra: settings,
};

export default config;
