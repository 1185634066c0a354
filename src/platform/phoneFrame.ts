/** On a phone the app has the screen for itself. */
export const showPhoneFrame = (): boolean => false;
