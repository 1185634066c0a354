/** On phones, React Navigation handles the back button by itself. */
export const useBrowserBack = (_navigation: object): void => {};
