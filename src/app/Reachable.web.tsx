import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useEffect } from 'react';
import { View } from 'react-native';
import { fetchScreens } from './screens.web';

/** Keeps the keyboard's focus out of a screen that lies under another one. */
export function Reachable({ children }: { children: ReactElement }) {
  const isCovered = !useIsFocused();

  useEffect(() => {
    // Once the first screen stands the others follow: they open without a connection, too.
    const timer = setTimeout(() => fetchScreens().catch(() => {}), 1000);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={{ flex: 1 }} {...(isCovered && { 'aria-hidden': true, inert: true })}>
      {children}
    </View>
  );
}
