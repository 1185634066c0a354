const expected = [
  // Screens hand their results back through callbacks in their params; the state is never stored.
  'Non-serializable values were found in the navigation state',
  // A stack may be named like its first screen.
  'Found screens with the same name nested inside one another',
];

/** Keeps the console free of what the navigation library warns of and this app does on purpose. */
export function silenceExpectedWarnings(): void {
  const { warn } = console;
  console.warn = (...message) => {
    if (!expected.some((start) => String(message[0]).startsWith(start))) warn(...message);
  };
}
