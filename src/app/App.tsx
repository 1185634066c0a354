import { useRef } from 'react';
import { LogBox } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AnalyticsProvider } from '#/analytics/AnalyticsProvider';
import { AnalyticsSource } from '#/analytics/events';
import { FeatureFlagsProvider } from '#/analytics/FeatureFlagsProvider';
import { ScreenNameProvider } from '#/analytics/ScreenNameProvider';
import { ApiProvider } from '#/api/ApiProvider';
import { GraphqlProvider } from '#/graphql/GraphqlProvider';
import { crashReports } from '#/platform/crashReports';
import { SessionProvider } from '#/session/SessionProvider';
import { appName, appVersion, getBuildType, settings } from '#/settings';
import { AppContainer } from './AppContainer';

const buildType = getBuildType();

crashReports.start(buildType);
LogBox.ignoreAllLogs();

/** The state holders of the whole app, outermost first. */
export function App() {
  const routeNameRef = useRef('');

  return (
    <AnalyticsProvider
      segmentWriteKey={settings.analyticsWriteKeys[buildType]}
      appName={AnalyticsSource.FACILITY_APP}
      version={appVersion}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SessionProvider>
          <ApiProvider>
            <GraphqlProvider routeNameRef={routeNameRef}>
              <FeatureFlagsProvider appVersion={`${appName}-${appVersion}`}>
                <ScreenNameProvider>
                  <AppContainer />
                </ScreenNameProvider>
              </FeatureFlagsProvider>
            </GraphqlProvider>
          </ApiProvider>
        </SessionProvider>
      </SafeAreaProvider>
    </AnalyticsProvider>
  );
}
