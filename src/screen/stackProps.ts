import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { screenLayout } from './screenLayout';

/**
 * Options for the colour of the time and the battery on iPhones, which ignore `<StatusBar>`. Android follows `<StatusBar>`.
 * With these options, Android would keep the colour on all later screens.
 */
const getStatusBarOptions = (statusBarStyle: 'light' | 'dark'): NativeStackNavigationOptions =>
  Platform.OS === 'ios' ? { statusBarStyle } : {};

const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  // Without this option, the time and the battery could be white on iPhones in dark mode.
  ...getStatusBarOptions('dark'),
  // By default, a swipe in the middle of a screen goes back on iOS 26. Users would lose what they typed into a form. So a
  // swipe counts only within 80 points of the left edge. `fullScreenGestureEnabled: false` would turn off that one, too.
  gestureResponseDistance: { end: 80 },
};

/** The props of every native stack. */
export const stackProps = { screenLayout, screenOptions };

/** Additional options for dark screens. */
export const darkScreenOptions = getStatusBarOptions('light');
