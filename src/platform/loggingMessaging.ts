export type MessagingUser = {
  userId: string;
  email: string;
  phone?: string;
  name: string;
  customAttributes: Record<string, string>;
  companies: { id: string; name: string; customAttributes: Record<string, string> }[];
};

export type Messaging = {
  logIn(user: MessagingUser): Promise<void>;
  /** Sends the new details of the user who is logged in. */
  updateUser(user: MessagingUser): Promise<void>;
  logOut(): Promise<void>;
  sendPushToken(token: string): Promise<void>;
};

/** Writes to the console, for builds without in-app messaging. */
export const loggingMessaging: Messaging = {
  logIn: async (user) => console.debug('Messaging: logged in', user.userId),
  updateUser: async (user) => console.debug('Messaging: user updated', user.userId),
  logOut: async () => console.debug('Messaging: logged out'),
  sendPushToken: async () => console.debug('Messaging: push token received'),
};
