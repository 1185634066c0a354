/** On phones the sheet takes the back button itself. */
export const closeSheetOnBack = (): (() => void) => () => {};
