/** Phones have their own ways to use controls without touch. */
export const completeControlKeys = (): void => {};
