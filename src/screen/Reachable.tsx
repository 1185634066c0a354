import type { ReactElement } from 'react';

/** Changes nothing on phones, because their system already makes covered screens unreachable. */
export const Reachable = ({ children }: { children: ReactElement }) => children;
