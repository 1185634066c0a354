/** In a browser, the page's address is the link that opened the app, unless it has no path. */
export const openingLink = {
  get: async (): Promise<string | null> => (window.location.pathname === '/' ? null : window.location.href),
  subscribe: () => () => {},
};
