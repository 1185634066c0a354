import { AccordionHeader } from '#/components/layout/AccordionHeader';
import { Column } from '#/components/layout/Column';
import { getNodesFromConnection } from '#/graphql/connections';
import type { NotificationChannel } from '#/graphql/schema.generated';
import type { Once } from '#/screen/changeRequests';
import { useChange } from '#/screen/useChange';
import {
  GetUserNotificationPreferencesDocument,
  SetUserNotificationPreferenceDocument,
} from './NotificationsScreen.generated';
import { type Preference, UserNotificationTypeRow } from './UserNotificationTypeRow';

type Props = { data: Preference[]; title: string; description: string };

const getSubject = (notificationName: string, channel: NotificationChannel) =>
  `${notificationName} ${channel}`;

/** A group of notification kinds that is closed at first. Each change is sent at once. */
export function ListOfNotifications({ data, title, description }: Props) {
  // After a failure, the switch still shows the stored value.
  const { run, isBusyWith } = useChange();
  const smsOption = data.some(({ smsImplemented }) => smsImplemented);

  const change = (notificationName: string, channel: NotificationChannel, enabled: boolean) => {
    const once: Once = {
      async isAlreadySaved(ask) {
        const { userNotificationPreferences } = await ask(GetUserNotificationPreferencesDocument, {});
        const preferences = getNodesFromConnection(userNotificationPreferences) ?? [];
        const latest = preferences.find((preference) => preference.notificationName === notificationName);
        return latest?.[channel.toLowerCase() as Lowercase<typeof channel>] === enabled;
      },
    };
    const input = { notificationName, channel, enabled };
    void run((send) => send(SetUserNotificationPreferenceDocument, { input }, once), {
      subject: getSubject(notificationName, channel),
      isRepeatable: true,
    });
  };

  return (
    <AccordionHeader title={title} description={description}>
      <Column gap={16}>
        {data.map((preference) => (
          <UserNotificationTypeRow
            key={preference.id}
            notificationPreference={preference}
            onChange={change}
            isBusyWith={(channel) => isBusyWith(getSubject(preference.notificationName, channel))}
            smsOption={smsOption}
          />
        ))}
      </Column>
    </AccordionHeader>
  );
}
