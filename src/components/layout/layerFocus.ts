import type { View } from 'react-native';

/** On phones the screen reader follows what opens, and what is left, by itself. */
export const moveFocusInto = (_layer: View | null): void => {};

export const useReturningFocus = (_isCovered: boolean): object => ({});
