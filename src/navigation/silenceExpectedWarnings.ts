const expected = [
  // Screens return their results through callbacks in their params. That is safe, because the state is never
  // stored.
  'Non-serializable values were found in the navigation state',
  // A stack may have the same name as its first screen.
  'Found screens with the same name nested inside one another',
  // React Native has no replacement yet.
  'InputAccessoryView is deprecated',
];

/** Hides warnings about things that this app does on purpose. */
export function silenceExpectedWarnings(): void {
  const { warn } = console;
  console.warn = (...message) => {
    if (!expected.some((start) => String(message[0]).startsWith(start))) warn(...message);
  };
}
