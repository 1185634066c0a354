/** The key that presses each type of control, as users expect in a browser. */
const keys = new Map([
  ['link', 'Enter'],
  ['checkbox', ' '],
  ['radio', ' '],
  ['switch', ' '],
  ['tab', ' '],
]);

/**
 * Lets these keys press the app's controls. react-native-web leaves that to the browser, which does it only
 * for its own controls.
 */
export function completeControlKeys(): void {
  const handleKey = (event: KeyboardEvent) => {
    const control = event.target as HTMLElement;
    if (keys.get(control.role ?? '') !== event.key) return;
    // Otherwise the page would scroll.
    event.preventDefault();
    if (!event.repeat && control.ariaDisabled !== 'true') control.click();
  };
  // Controls stop these events, so this listener must run before theirs.
  document.addEventListener('keydown', handleKey, true);
}
