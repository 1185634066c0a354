/**
 * Returns props that tell screen readers whether a button is the chosen one. In a browser, it counts as pressed,
 * because buttons can't be selected there. If a button isn't a choice, pass undefined.
 */
export const getSelectedProps = (isChosen: boolean | undefined) =>
  isChosen === undefined ? {} : { accessibilityState: { selected: isChosen }, 'aria-pressed': isChosen };
