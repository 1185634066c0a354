/** Only iPhones use this value. Elsewhere, it never changes, so that a drawer that opens doesn't render the lists below. */
export const useKeyboardInsets = (): boolean => true;
