import { useEffect, useRef, useState } from 'react';
import { useValueRef } from '#/hooks/useValueRef';
import type { Messaging, MessagingUser } from '#/platform/loggingMessaging';
import { messaging } from '#/platform/messaging';
import { getFullName } from '#/session/getFullName';
import { accountType, type Me, useMe } from '#/session/MeProvider';
import { useSession } from '#/session/SessionProvider';
import { useNotification } from './NotificationProvider';

/** Tells in-app messaging about the user, with `logIn` or `update`. */
const introduce = async (me: Me, send: Messaging['logIn']) =>
  send({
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

/** The messaging service keeps details that aren't sent, so a phone number that the user has removed is sent as empty. */
const update = ({ phone = '', ...user }: MessagingUser) => messaging.updateUser({ ...user, phone });

const warn = (error: unknown) => console.warn(`Error identifying user for Intercom: ${String(error)}`);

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
  const introducedMe = useRef<Me>(null);

  useEffect(() => {
    if (!userId || !latestMe.current) return;
    let isCurrent = true;
    introducedMe.current = latestMe.current;
    introduce(latestMe.current, messaging.logIn).then(() => isCurrent && setLoggedInId(userId), warn);
    return () => {
      isCurrent = false;
      setLoggedInId(undefined);
    };
  }, [userId]);

  useEffect(() => {
    // The user may have edited their profile, perhaps while the login was under way.
    if (!me || me.id !== loggedInId || me === introducedMe.current) return;
    introducedMe.current = me;
    introduce(me, update).catch(warn);
  }, [me, loggedInId]);

  useEffect(() => {
    // After a logout, the messaging service forgets the phone, so every login sends the push token again.
    if (loggedInId && deviceToken) messaging.sendPushToken(deviceToken).catch(() => {});
  }, [loggedInId, deviceToken]);

  return null;
}
