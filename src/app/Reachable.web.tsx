import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { View } from 'react-native';

/** Keeps the keyboard's focus out of a screen that lies under another one. */
export function Reachable({ children }: { children: ReactElement }) {
  const isCovered = !useIsFocused();
  return (
    <View style={{ flex: 1 }} {...(isCovered && { 'aria-hidden': true, inert: true })}>
      {children}
    </View>
  );
}
