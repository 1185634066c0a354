/** Only the iOS keyboard has no key that closes it. */
export const InputAccessory = (_: { nativeID: string }) => null;
