import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The padding of what ends at the bottom of the window: clear of the phone's own controls there. */
export const useBottomPadding = (): number => useSafeAreaInsets().bottom || 24;
