import { useIsFocused, useRoute } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsContextProvider, useAnalyticsContext } from '#/analytics/AnalyticsContextProvider';
import { AnalyticsEventName, AnalyticsEventType } from '#/analytics/events';
import { useScreenNameTracking } from '#/analytics/ScreenNameProvider';
import { useTrackScreen } from '#/analytics/useTrackScreen';
import { Text } from '#/components/Text';
import { recording } from '#/platform/recording';
import { BaseNavBar, type NavBarProps } from './BaseNavBar';
import { getLocationByScreenName } from './getLocationByScreenName';
import { type QueryResult, ScreenProvider } from './ScreenProvider';
import { type ScreenBackground, useScreenColor } from './useScreenColor';

export type BaseScreenProps = NavBarProps & {
  background?: ScreenBackground;
  /** Additional values for the analytics event that reports the screen. Null until they are loaded. */
  analyticsContext?: Record<string, unknown> | null;
  /** Whether the screen is reported to analytics. If not, presses on it count for the previous screen. */
  isTracked?: boolean;
  /** Refetched each time the screen gains focus, and on pull-to-refresh. */
  queryResultsToRefresh?: readonly QueryResult[];
  children?: ReactNode;
  testID?: string;
};

const none: readonly QueryResult[] = [];

/** The frame of a screen, without anything that needs a signed-in user. */
export function BaseScreen({
  background,
  analyticsContext,
  isTracked = true,
  queryResultsToRefresh = none,
  children,
  testID,
  ...navBar
}: BaseScreenProps) {
  const { name } = useRoute();
  const color = useScreenColor(background);
  const { screenContext, debugOption } = useScreenNameTracking();
  useCurrentScreen(name, isTracked, analyticsContext);

  return (
    <AnalyticsContextProvider
      value={
        isTracked
          ? {
              screenName: name,
              location: screenContext.currentScreenLocation,
              previousLocation: screenContext.prevScreenLocation,
            }
          : {}
      }
    >
      <ScreenProvider queryResultsToRefresh={queryResultsToRefresh}>
        <View
          testID={testID}
          style={{ flex: 1, backgroundColor: color }}
          {...recording.unmask}
          {...recording.attributes({ 'data-screen-name': name })}
        >
          {debugOption && <ScreenNameBanner name={name} />}
          <StatusBar style="dark" />
          <BaseNavBar {...navBar} backgroundColor={color} />
          {children}
        </View>
      </ScreenProvider>
    </AnalyticsContextProvider>
  );
}

/**
 * When the screen gets the focus, makes it the current screen and reports it to analytics. If the report needs values
 * that are still loading, it waits for them. If the user leaves before they arrive, it is sent when the user returns.
 */
function useCurrentScreen(
  name: string,
  isTracked: boolean,
  analyticsContext: BaseScreenProps['analyticsContext'],
) {
  const isFocused = useIsFocused();
  const { screenContext, setScreenContext } = useScreenNameTracking();
  const { context, isLoading } = useAnalyticsContext();
  const { productWorkflow } = context;
  const trackScreen = useTrackScreen();
  const isReportDue = useRef(false);
  const { currentScreenName, currentScreenLocation, prevScreenLocation } = screenContext;
  // Without `isFocused`, a covered screen with the same name would also report itself.
  const isCurrent = isTracked && isFocused && currentScreenName === name;
  const canReport = isCurrent && !isLoading && analyticsContext !== null;

  useEffect(() => {
    if (!isTracked || !isFocused || currentScreenName === name) return;
    setScreenContext({
      currentScreenName: name,
      prevScreenName: currentScreenName,
      currentScreenLocation: getLocationByScreenName(name, productWorkflow ? String(productWorkflow) : ''),
      prevScreenLocation: currentScreenLocation,
    });
  }, [isFocused, currentScreenName, name]);

  // This comes before the next effect, so that the report is sent at once if its values are known.
  useEffect(() => {
    if (isCurrent) isReportDue.current = true;
  }, [screenContext]);

  useEffect(() => {
    if (!canReport || !isReportDue.current) return;
    isReportDue.current = false;
    trackScreen(name, {
      ...analyticsContext,
      screenName: name,
      location: currentScreenLocation,
      previousLocation: prevScreenLocation,
      eventName: AnalyticsEventName.SCREEN_VIEWED,
      eventType: AnalyticsEventType.ANALYTICS,
    });
  }, [screenContext, canReport]);
}

function ScreenNameBanner({ name }: { name: string }) {
  const { top } = useSafeAreaInsets();
  return (
    <Text fontSize={18} textAlign="center" style={{ paddingTop: top, marginTop: 24 }}>
      Screen Name: {name}
    </Text>
  );
}
