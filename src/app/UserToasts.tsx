import type { ReactNode } from 'react';
import { ToastProvider } from '#/components/feedback/ToastProvider';
import { useSession } from '#/session/SessionProvider';

/** Toasts for whoever is signed in. Staff stay the same reader, whomever they act for. */
export function UserToasts({ children }: { children: ReactNode }) {
  const { session } = useSession();
  return <ToastProvider reader={session?.token}>{children}</ToastProvider>;
}
