import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Padding for content at the bottom of the window, so that the phone's own controls don't cover it. */
export const useBottomPadding = (): number => useSafeAreaInsets().bottom || 24;
