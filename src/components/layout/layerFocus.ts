import type { View } from 'react-native';

/** On phones the screen reader follows what opens by itself. */
export const moveFocusInto = (_layer: View | null): (() => void) | undefined => undefined;
