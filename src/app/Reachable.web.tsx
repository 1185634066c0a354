import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, Suspense, useEffect } from 'react';
import { View } from 'react-native';
import { LoadingView } from '#/components/feedback/LoadingView';
import { loadScreens } from './screens.web';

/** Keeps the keyboard's focus out of a screen that lies under another one. */
export function Reachable({ children }: { children: ReactElement }) {
  const isCovered = !useIsFocused();

  useEffect(() => {
    // Once the first screen stands the others follow: they open without a connection, too.
    const timer = setTimeout(() => loadScreens().catch(() => {}), 1000);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={{ flex: 1 }} {...(isCovered && { 'aria-hidden': true, inert: true })}>
      <Suspense fallback={<LoadingView />}>{children}</Suspense>
    </View>
  );
}
