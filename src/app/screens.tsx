export * as screens from './allScreens';

/** Phones have them all from the start. */
export const usePrefetchedScreens = (): void => {};
