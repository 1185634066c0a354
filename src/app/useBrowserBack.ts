/** A phone's back button is the navigator's own. */
export const useBrowserBack = (_navigation: object): void => {};
