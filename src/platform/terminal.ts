/** Phones have no console of their own, so the terminal shows all of their messages. */
export const keepTerminalReadable = (): void => {};
