import VirtualizedLists from '@react-native/virtualized-lists';
import type { ComponentType, ReactNode } from 'react';

// The package's types leave it out.
const { VirtualizedListContextResetter } = VirtualizedLists as unknown as {
  VirtualizedListContextResetter: ComponentType<{ children: ReactNode }>;
};

/**
 * Hides from its children that they are written inside of a list. A list inside a list leaves the scrolling to
 * the outer one, and what is shown in a layer of its own has none.
 */
export const ForgetLists = ({ children }: { children: ReactNode }) => (
  <VirtualizedListContextResetter>{children}</VirtualizedListContextResetter>
);
