import { type ReactNode, useDeferredValue } from 'react';

/** For content that the user doesn't need at first sight. It is rendered right after the rest of the screen. */
export function Deferred({ children }: { children: ReactNode }) {
  const hasBegun = useDeferredValue(true, false);
  return hasBegun && children;
}
