import type { ReactNode } from 'react';
import { ToastProvider } from '#/components/feedback/ToastProvider';
import { useSession } from '#/session/SessionProvider';

/** Removes the toasts when another user signs in, but not when staff switch to another user. */
export function UserToasts({ children }: { children: ReactNode }) {
  const { session } = useSession();
  return <ToastProvider reader={session?.token}>{children}</ToastProvider>;
}
