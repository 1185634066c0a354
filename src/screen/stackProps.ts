import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { screenLayout } from './screenLayout';

const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  // By default, a swipe in the middle of a screen goes back on iOS 26. Users would lose what they typed into a form. So a
  // swipe counts only within 80 points of the left edge. `fullScreenGestureEnabled: false` would turn off that one, too.
  gestureResponseDistance: { end: 80 },
};

/** The props of every native stack. */
export const stackProps = { screenLayout, screenOptions };

/**
 * Options for a dark screen, which needs a white time and battery. iPhones ignore the screen's own `StatusBar`. Android
 * needs that one, because these options would keep both white on all later screens.
 */
export const darkScreenOptions: NativeStackNavigationOptions =
  Platform.OS === 'ios' ? { statusBarStyle: 'light' } : {};
