import { LoadingView } from '#/components/feedback/LoadingView';
import { ImpersonationStack } from '#/impersonation/ImpersonationStack';
import { LandingStack } from '#/landing/LandingStack';
import { useMe } from '#/session/MeProvider';
import { useOrganization } from '#/session/OrganizationProvider';
import { useSession } from '#/session/SessionProvider';
import { AppStack } from './AppStack';
import { NoOrganizationView } from './NoOrganizationView';
import { UnknownUserView } from './UnknownUserView';

/** Shows the screens for signing in, for choosing a user to act for, or the app itself. */
export function RootSwitch() {
  const { session, loadedFromStorage } = useSession();
  const { me, loading, hasFailed } = useMe();
  const { client } = useOrganization();

  if (!loadedFromStorage) return <LoadingView />;
  if (!session) return <LandingStack />;
  if (loading) return <LoadingView />;
  // Staff who act for a user stay signed in, even if the service no longer returns this user.
  if (hasFailed || (!me && session.impersonatedId)) return <UnknownUserView />;
  if (!me) return <LandingStack />;
  if (session.canImpersonate && !session.impersonatedId) return <ImpersonationStack />;
  if (client) return <AppStack />;
  return me.clientMemberships.length ? <LoadingView /> : <NoOrganizationView />;
}
