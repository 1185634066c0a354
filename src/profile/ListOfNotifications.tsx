import { AccordionHeader } from '#/components/layout/AccordionHeader';
import { Column } from '#/components/layout/Column';
import { getNodesFromConnection } from '#/graphql/connections';
import type {
  NotificationChannel,
  SetUserNoficationPreferenceMutationInput,
} from '#/graphql/schema.generated';
import type { Once } from '#/screen/changeRequests';
import { useSwitchChange } from '#/screen/useSwitchChange';
import {
  GetUserNotificationPreferencesDocument,
  SetUserNotificationPreferenceDocument,
} from './NotificationsScreen.generated';
import { type Preference, UserNotificationTypeRow } from './UserNotificationTypeRow';

type Props = { data: Preference[]; title: string; description: string };

const getSubject = (notificationName: string, channel: NotificationChannel) =>
  `${notificationName} ${channel}`;

const switchOnce = ({
  notificationName,
  channel,
  enabled,
}: SetUserNoficationPreferenceMutationInput): Once => ({
  async isAlreadySaved(ask) {
    // No value is required. If this one can't be read, it counts as not saved, because sending it twice does no harm.
    const { userNotificationPreferences } = await ask(GetUserNotificationPreferencesDocument, {}, []);
    const preferences = getNodesFromConnection(userNotificationPreferences) ?? [];
    const latest = preferences.find((preference) => preference.notificationName === notificationName);
    return latest?.[channel.toLowerCase() as Lowercase<typeof channel>] === enabled;
  },
});

/** A group of notification kinds that is closed at first. Each change is sent at once. */
export function ListOfNotifications({ data, title, description }: Props) {
  const { turn, isBusyWith } = useSwitchChange();
  const smsOption = data.some(({ smsImplemented }) => smsImplemented);

  const press = (notificationName: string, channel: NotificationChannel, pressed: boolean) =>
    turn(getSubject(notificationName, channel), pressed, (send, enabled) => {
      const input = { notificationName, channel, enabled };
      return send(SetUserNotificationPreferenceDocument, { input }, switchOnce(input));
    });

  return (
    <AccordionHeader title={title} description={description}>
      <Column gap={16}>
        {data.map((preference) => (
          <UserNotificationTypeRow
            key={preference.id}
            notificationPreference={preference}
            onChange={press}
            isBusyWith={(channel) => isBusyWith(getSubject(preference.notificationName, channel))}
            smsOption={smsOption}
          />
        ))}
      </Column>
    </AccordionHeader>
  );
}
