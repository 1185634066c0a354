/** Only browsers need this. On phones, the action sheet handles the back button itself. */
export const closeSheetOnBack = (): (() => void) => () => {};
