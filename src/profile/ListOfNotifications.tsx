import { AccordionHeader } from '#/components/AccordionHeader';
import { Column } from '#/components/Column';
import {
  type Facility_NotificationsScreen_PreferenceFragment as Preference,
  useSetUserNotificationPreferenceMutation,
} from './NotificationsScreen.generated';
import { UserNotificationTypeRow } from './UserNotificationTypeRow';

type Props = { data: Preference[]; title: string; description: string };

/** A group of notification kinds, closed at first. Each change is sent at once. */
export function ListOfNotifications({ data, title, description }: Props) {
  // After a failure the switch still shows what holds.
  const [setPreference] = useSetUserNotificationPreferenceMutation({ onError: () => {} });
  const smsOption = data.some(({ smsImplemented }) => smsImplemented);

  return (
    <AccordionHeader title={title} description={description}>
      <Column gap={16}>
        {data.map((preference) => (
          <UserNotificationTypeRow
            key={preference.id}
            notificationPreference={preference}
            onChange={(notificationName, channel, enabled) =>
              setPreference({ variables: { input: { notificationName, channel, enabled } } })
            }
            smsOption={smsOption}
          />
        ))}
      </Column>
    </AccordionHeader>
  );
}
