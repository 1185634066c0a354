import type { ReactElement } from 'react';

/** On phones the system keeps what a screen covers out of reach. */
export const Reachable = ({ children }: { children: ReactElement }) => children;
