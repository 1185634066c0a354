import { useEffect, useState } from 'react';
import { useValueRef } from '#/hooks/useValueRef';
import { messaging } from '#/platform/messaging';
import { getFullName } from '#/session/getFullName';
import { accountType, type Me, useMe } from '#/session/MeProvider';
import { useSession } from '#/session/SessionProvider';
import { useNotification } from './NotificationProvider';

const introduce = async (me: Me) =>
  messaging.logIn({
    userId: String(me.sourceId),
    email: me.email,
    phone: me.profile?.phone || undefined,
    name: getFullName(me),
    customAttributes: { account_type: accountType, username: me.username },
    companies: me.clientMemberships.map(({ client }) => ({
      id: String(client.trackingId),
      name: client.name,
      customAttributes: { org_type: 'client' },
    })),
  });

/**
 * Logs the user in to in-app messaging, and `MeProvider` logs them out. Staff who act for a user don't get
 * that user's messages.
 */
export function MessagingSession() {
  const { me } = useMe();
  const { session } = useSession();
  const isImpersonating = Boolean(session?.impersonatedId);
  const { deviceToken } = useNotification();
  const latestMe = useValueRef(me);
  const userId = isImpersonating ? undefined : me?.id;
  const [loggedInId, setLoggedInId] = useState<string>();

  useEffect(() => {
    if (!userId || !latestMe.current) return;
    let isCurrent = true;
    introduce(latestMe.current).then(
      () => isCurrent && setLoggedInId(userId),
      (error) => console.warn(`Error identifying user for Intercom: ${String(error)}`),
    );
    return () => {
      isCurrent = false;
      setLoggedInId(undefined);
    };
  }, [userId]);

  useEffect(() => {
    // After a logout, the messaging service forgets the phone, so every login sends the push token again.
    if (loggedInId && deviceToken) messaging.sendPushToken(deviceToken).catch(() => {});
  }, [loggedInId, deviceToken]);

  return null;
}
