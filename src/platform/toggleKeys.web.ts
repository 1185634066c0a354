/** Lets the space bar work a checkbox, a switch or a radio button, as it does everywhere in a browser. */
export const toggleKeys = (toggle: () => void): object => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    // The page would scroll.
    event.preventDefault();
    toggle();
  },
});
