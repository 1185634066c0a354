import { type ReactNode, useEffect, useRef } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { useAnalytics } from '#/analytics/AnalyticsProvider';
import { isRefusedRequest } from '#/graphql/unanswered';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { clearCachedImages } from '#/platform/CachedImage';
import { crashReports } from '#/platform/crashReports';
import { messaging } from '#/platform/messaging';
import { recording } from '#/platform/recording';
import { type FetchMeQuery, useFetchMeQuery } from './MeProvider.generated';
import { readLocale } from './readLocale';
import { useSession } from './SessionProvider';

export type Me = NonNullable<FetchMeQuery['me']>;
type RealMe = NonNullable<FetchMeQuery['realMe']>;

type Value = {
  loading: boolean;
  loaded: boolean;
  /** Somebody is signed in, but the request for the user has failed. */
  hasFailed: boolean;
  /** The service has responded, but it didn't return the user. */
  isWithheld: boolean;
  me: Me | null;
  /** The signed-in user. During an impersonation, `me` is another user. */
  realMe: RealMe | null;
  locale: string;
  refetch(): Promise<unknown>;
};

const [Provider, useMe] = createRequiredContext<Value>('MeProvider is not detected.');

export { useMe };

export const useLocale = (): string => useMe().locale;

/** The type of this app's users in analytics and messaging. */
export const accountType = 'facility';

/** Analytics counts a user for an organization only if they belong to exactly one. */
async function introduceToAnalytics(client: ReturnType<typeof useAnalytics>['client'], me: Me) {
  const [membership, ...others] = me.clientMemberships;
  const company = membership && others.length === 0 ? membership.client : undefined;
  if (company) {
    client.group(String(company.trackingId), {
      facility_count: company.facilities.length,
      name: company.name,
      org_type: 'client',
    });
  }
  client.identify(String(me.sourceId), {
    username: me.username,
    firstName: me.firstName,
    lastName: me.lastName,
    name: `${me.firstName ?? ''} ${me.lastName ?? ''}`,
    company: company && { name: company.name, id: String(company.trackingId) },
    email: me.email,
    phone: me.profile?.phone || undefined,
    account_type: accountType,
  });
}

/**
 * Loads the signed-in user and identifies them in analytics. When the session ends, the outside services
 * forget the user, and the phone deletes the photos that it has stored.
 */
export function MeProvider({ children }: { children: ReactNode }) {
  const { session, loadedFromStorage } = useSession();
  const { client } = useAnalytics();
  const { data, loading, error, refetch } = useFetchMeQuery({ skip: !session });
  const me = (session && data?.me) || null;
  const realMe = (session && data?.realMe) || null;
  // Every screen needs a locale, so a user record without a profile gets the default one.
  const locale = readLocale(me?.profile?.locale);
  const environment = session?.environment;
  const isWithheld = !me && !loading && (!error || isRefusedRequest(error));

  useEffect(() => {
    // An incomplete user record must not crash the app.
    if (me && environment === 'production') {
      introduceToAnalytics(client, me).catch(crashReports.captureException);
    }
  }, [me, environment]);

  // These services keep the user until they are reset. Otherwise they would take the next user for the last
  // one.
  const forgetUser = () => {
    client.reset();
    crashReports.setUser(null);
    recording.anonymize();
  };
  useEffect(() => (session ? forgetUser : undefined), [session]);

  useEffect(() => {
    // The app may have closed before it reset these services, and its earlier versions never did.
    if (loadedFromStorage && !session) forgetUser();
  }, [loadedFromStorage]);

  // This and the next effect don't clean up, because Android can unmount the app while the user is signed in.
  useEffect(() => {
    if (loadedFromStorage && !session) clearCachedImages().catch(crashReports.captureException);
  }, [loadedFromStorage, session]);

  const ownToken = session?.impersonatedId ? undefined : session?.token;
  const lastOwnToken = useRef<string>(undefined);
  useEffect(() => {
    if (!loadedFromStorage) return;
    // In-app messaging stays logged in across launches, so this also logs out at a start without a session. One session
    // can directly replace another, because the login form also appears if the service doesn't return the user.
    if (!ownToken || lastOwnToken.current) messaging.logOut().catch(() => {});
    lastOwnToken.current = ownToken;
  }, [loadedFromStorage, ownToken]);

  return (
    <Provider
      value={{
        loading,
        loaded: Boolean(me),
        hasFailed: !me && Boolean(error),
        isWithheld,
        me,
        realMe,
        locale,
        refetch,
      }}
    >
      {children}
    </Provider>
  );
}

/**
 * Adds the user's ids to the analytics events of all components below. Events above it, such as that of an
 * opening link, can be sent before the user is known.
 */
export function UserOfEvents({ children }: { children: ReactNode }) {
  const { me, realMe } = useMe();
  return (
    <AnalyticsContextProvider value={{ userId: me?.id, attributedUserId: realMe?.id }}>
      {children}
    </AnalyticsContextProvider>
  );
}
