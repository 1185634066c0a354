/** Phones bring their own way to operate a control without touching it. */
export const completeControlKeys = (): void => {};
