import { useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { getNodesFromConnection } from '#/graphql/connections';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { NotificationsScreenStrings } from '#/strings/NotificationsScreenStrings';
import { format, pluralUnlessOne } from '#/strings/StringTable';
import { ListOfNotifications } from './ListOfNotifications';
import { useGetUserNotificationPreferencesQuery } from './NotificationsScreen.generated';
import { getActiveCount, groupPreferences } from './notificationGroups';

const { alerts, alerts_plural } = NotificationsScreenStrings;

const describeCount = (count: number) => format(pluralUnlessOne(count, alerts, alerts_plural), count);

/** Lets the user choose which notifications to receive, and on which channels. */
export function NotificationsScreen() {
  const { featureFlags } = useFeatureFlags();
  const result = useGetUserNotificationPreferencesQuery();

  const preferences = getNodesFromConnection(result.data?.userNotificationPreferences);
  const title = <ScreenTitle>{NotificationsScreenStrings.title}</ScreenTitle>;
  return (
    <Screen navigationType="back" queryResultsToRefresh={[result]}>
      {!preferences && title}
      <WhenLoaded result={result} value={preferences}>
        {(preferences) => (
          <ScreenScrollView>
            {title}
            <ScreenContent gap={16}>
              {groupPreferences(preferences, featureFlags).map((group) => (
                <ListOfNotifications
                  key={group.title}
                  data={group.preferences}
                  title={group.title}
                  description={describeCount(getActiveCount(group.preferences))}
                />
              ))}
            </ScreenContent>
          </ScreenScrollView>
        )}
      </WhenLoaded>
    </Screen>
  );
}
