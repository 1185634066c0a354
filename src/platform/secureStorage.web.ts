// A browser has no keychain. Browser builds are for development and tests, where the session should survive a
// reload.
const entry = (key: string) => `secure.${key}`;

export const secureStorage = {
  get: async (key: string): Promise<string | null> => localStorage.getItem(entry(key)),
  set: async (key: string, value: string): Promise<void> => localStorage.setItem(entry(key), value),
  remove: async (key: string): Promise<void> => localStorage.removeItem(entry(key)),
};
