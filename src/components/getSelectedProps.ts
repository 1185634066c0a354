/**
 * Tells readers of a button whether it is the chosen one. Browsers know no selected buttons, only pressed ones.
 * A button that isn't there to be chosen has neither.
 */
export const getSelectedProps = (isChosen: boolean | undefined) =>
  isChosen === undefined ? {} : { accessibilityState: { selected: isChosen }, 'aria-pressed': isChosen };
