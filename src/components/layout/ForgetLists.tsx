import VirtualizedLists from '@react-native/virtualized-lists';
import type { ReactNode } from 'react';

const { VirtualizedListContextResetter } = VirtualizedLists;

/**
 * Lets lists scroll by themselves, even if they are written inside of another list. React Native would leave the
 * scrolling to the outer list, but a layer isn't rendered inside of that.
 */
export const ForgetLists = ({ children }: { children: ReactNode }) => (
  <VirtualizedListContextResetter>{children}</VirtualizedListContextResetter>
);
