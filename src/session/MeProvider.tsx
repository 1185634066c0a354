import { type ReactNode, useEffect } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { useAnalytics } from '#/analytics/AnalyticsProvider';
import { isRefusedRequest } from '#/graphql/unanswered';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { crashReports } from '#/platform/crashReports';
import { messaging } from '#/platform/messaging';
import { recording } from '#/platform/recording';
import { type FetchMeQuery, useFetchMeQuery } from './MeProvider.generated';
import { readLocale } from './readLocale';
import { useSession } from './SessionProvider';
import { useAskedUntilAnswered } from './useAskedUntilAnswered';

export type Me = NonNullable<FetchMeQuery['me']>;
export type RealMe = NonNullable<FetchMeQuery['realMe']>;

type Value = {
  loading: boolean;
  loaded: boolean;
  /** There is a session, but no answer that says whose it is. */
  hasFailed: boolean;
  /** The service has answered, but doesn't say whose session it is. */
  isWithheld: boolean;
  me: Me | null;
  /** The staff user behind an impersonation, otherwise the same person as `me`. */
  realMe: RealMe | null;
  locale: string;
  refetch(): Promise<unknown>;
};

const [Provider, useMe] = createRequiredContext<Value>('MeProvider is not detected.');

export { useMe };

export const useLocale = (): string => useMe().locale;

/** The kind of user that this app is for, as analytics and messaging know it. */
export const accountType = 'facility';

/** Analytics counts a user of exactly one organization for that organization. */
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

/** Loads the signed-in user and introduces them to the services that know users by themselves. */
export function MeProvider({ children }: { children: ReactNode }) {
  const { session, loadedFromStorage } = useSession();
  const { client } = useAnalytics();
  const result = useFetchMeQuery({ skip: !session });
  useAskedUntilAnswered(result);
  const { data, loading, error, refetch } = result;
  const me = (session && data?.me) || null;
  const realMe = (session && data?.realMe) || null;
  // Every screen stands on this record: where it comes without its profile, none may break.
  const locale = readLocale(me?.profile?.locale);
  const environment = session?.environment;
  const isWithheld = !me && !loading && (!error || isRefusedRequest(error));

  useEffect(() => {
    // A gap in the record is no reason to close the app.
    if (me && environment === 'production') {
      introduceToAnalytics(client, me).catch(crashReports.captureException);
    }
  }, [me, environment]);

  // These keep the user until they are told otherwise, and would take the next one for the same.
  const forgetUser = () => {
    client.reset();
    crashReports.setUser(null);
    recording.anonymize();
  };
  useEffect(() => (session ? forgetUser : undefined), [session]);

  useEffect(() => {
    // The app may have been closed before they were told, and its earlier versions told them nothing.
    if (loadedFromStorage && !session) forgetUser();
  }, [loadedFromStorage]);

  const ownToken = session?.impersonatedId ? undefined : session?.token;
  useEffect(() => {
    if (!ownToken) return;
    // In-app messaging remembers a login across launches: it ends even where the user could not be read this time.
    return () => void messaging.logOut().catch(() => {});
  }, [ownToken]);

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

/** Has all events below name the user. That of an opening link, for one, may come before the user is known. */
export function UserOfEvents({ children }: { children: ReactNode }) {
  const { me, realMe } = useMe();
  return (
    <AnalyticsContextProvider value={{ userId: me?.id, attributedUserId: realMe?.id }}>
      {children}
    </AnalyticsContextProvider>
  );
}
