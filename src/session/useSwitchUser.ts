import { useSession } from './SessionProvider';

/**
 * Returns a function with which staff can choose another user to act for. Returns undefined if they act for
 * nobody.
 */
export function useSwitchUser(): (() => void) | undefined {
  const { session, setSession } = useSession();
  if (!session?.impersonatedId) return undefined;
  return () => setSession({ ...session, impersonatedId: '' });
}
