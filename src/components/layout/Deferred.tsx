import { type ReactNode, useDeferredValue } from 'react';

/** What the first look at a screen doesn't need: it is rendered right after the rest stands. */
export function Deferred({ children }: { children: ReactNode }) {
  const hasBegun = useDeferredValue(true, false);
  return hasBegun && children;
}
