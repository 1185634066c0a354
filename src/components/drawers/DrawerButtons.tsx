import type { ReactNode } from 'react';
import { View } from 'react-native';

/** The buttons at the end of a drawer. */
export const DrawerButtons = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingTop: 24, paddingHorizontal: 24 }}>{children}</View>
);
