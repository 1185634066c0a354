export * as screens from './allScreens';

/** On phones, all screens are part of the app from the start. */
export const usePrefetchedScreens = (): void => {};
