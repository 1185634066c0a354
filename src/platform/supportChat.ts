/** The customer support chat. The chat's package isn't installed yet, so this version only logs. */
export const supportChat = {
  isInstalled: false,
  configure: async (_apiKey: string, _options: object): Promise<void> =>
    console.debug('Support chat: configured'),
  logOutThenLogIn: async (_token: string): Promise<void> => console.debug('Support chat: logged in'),
  logOut: () => console.debug('Support chat: logged out'),
  show: () => console.debug('Support chat: shown'),
};

export type SupportChat = typeof supportChat;
