import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { FeatureFlag } from '#/analytics/FeatureFlag';
import { useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { Screen, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { useMe } from '#/session/MeProvider';

type Props = {
  onShowNewRequest(): void;
  onShowWorkOrder(workOrder: { workOrderId: string }): void;
  onShowConfirmContactInfo(): void;
  /** Opens the daily-menu list of that route name. */
  onShowDailyMenuScreen(screen: string): void;
  onSelectSearch(): void;
};

const Tab = createBottomTabNavigator();

export function HomeBottomTabs({ onShowConfirmContactInfo }: Props) {
  const { me } = useMe();
  const { featureFlags } = useFeatureFlags();
  const mustConfirm =
    me?.profile.confirmationRequired && featureFlags.includes(FeatureFlag.ConfirmContactInfo);

  useEffect(() => {
    if (mustConfirm) onShowConfirmContactInfo();
  }, [mustConfirm]);

  return (
    <Tab.Navigator initialRouteName="DailyMenu" screenOptions={{ headerShown: false }}>
      <Tab.Screen name="DailyMenu" options={{ title: 'Daily Menu' }}>
        {() => <Placeholder title="Daily Menu" />}
      </Tab.Screen>
      <Tab.Screen name="WorkOrders" options={{ title: 'Work Orders' }}>
        {() => <Placeholder title="Work Orders" />}
      </Tab.Screen>
    </Tab.Navigator>
  );
}

const Placeholder = ({ title }: { title: string }) => (
  <Screen>
    <ScreenScrollView>
      <ScreenTitle>{title}</ScreenTitle>
    </ScreenScrollView>
  </Screen>
);
