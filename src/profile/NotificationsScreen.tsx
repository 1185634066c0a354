import { useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { LoadingView } from '#/components/LoadingView';
import { getNodesFromConnection } from '#/graphql/connections';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { useMe } from '#/session/MeProvider';
import { NotificationsScreenStrings } from '#/strings/NotificationsScreenStrings';
import { format, pluralUnlessOne } from '#/strings/StringTable';
import { ListOfNotifications } from './ListOfNotifications';
import { useGetUserNotificationPreferencesQuery } from './NotificationsScreen.generated';
import { getActiveCount, groupPreferences } from './notificationGroups';

/** What the user is told of, and how. */
export function NotificationsScreen() {
  const { me } = useMe();
  const { featureFlags } = useFeatureFlags();
  const { data, loading } = useGetUserNotificationPreferencesQuery({
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });

  if (!me || loading) return <LoadingView />;

  const preferences = getNodesFromConnection(data?.userNotificationPreferences) ?? [];
  return (
    <Screen navigationType="back">
      <ScreenScrollView>
        <ScreenTitle>{NotificationsScreenStrings.title}</ScreenTitle>
        <ScreenContent gap={16}>
          {groupPreferences(preferences, featureFlags).map(({ title, preferences }) => {
            const count = getActiveCount(preferences);
            const { alerts, alerts_plural } = NotificationsScreenStrings;
            return (
              <ListOfNotifications
                key={title}
                data={preferences}
                title={title}
                description={format(pluralUnlessOne(count, alerts, alerts_plural), count)}
              />
            );
          })}
        </ScreenContent>
      </ScreenScrollView>
    </Screen>
  );
}
