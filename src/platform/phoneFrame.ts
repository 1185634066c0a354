/** On a phone, the app fills the screen. */
export const showPhoneFrame = (): boolean => false;
