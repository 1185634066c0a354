import { useSession } from './SessionProvider';

/** Leads staff who act for somebody back to where they choose whom. There is none for anybody else. */
export function useSwitchUser(): (() => void) | undefined {
  const { session, setSession } = useSession();
  if (!session?.impersonatedId) return undefined;
  return () => setSession({ ...session, impersonatedId: '' });
}
