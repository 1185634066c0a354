/** A touch screen shows keys of its own while a text field has the focus. */
export const hasScreenKeys = window.matchMedia('(pointer: coarse)').matches;

/** The key that presses each kind of control, as everywhere in a browser. */
const keys = new Map([
  ['link', 'Enter'],
  ['checkbox', ' '],
  ['radio', ' '],
  ['switch', ' '],
  ['tab', ' '],
]);

/** react-native-web leaves these keys to the browser, which knows them for controls of its own alone. */
export function completeControlKeys(): void {
  const handleKey = (event: KeyboardEvent) => {
    const control = event.target as HTMLElement;
    if (keys.get(control.role ?? '') !== event.key) return;
    // The page would scroll.
    event.preventDefault();
    if (!event.repeat && control.ariaDisabled !== 'true') control.click();
  };
  // Controls keep their keys to themselves, so this listens before them.
  document.addEventListener('keydown', handleKey, true);
}
