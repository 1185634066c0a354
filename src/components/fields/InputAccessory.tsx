/** Only iOS needs this bar, because its keyboard has no key that closes it. */
export const InputAccessory = (_: { nativeID: string }) => null;
