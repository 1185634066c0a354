/** The page's address opened the app; the bare address is no link. */
export const openingLink = {
  get: async (): Promise<string | null> => (window.location.pathname === '/' ? null : window.location.href),
  subscribe: () => () => {},
};
