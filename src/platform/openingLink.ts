import { Linking } from 'react-native';

/** Links that open the app, or that arrive while it is running. */
export const openingLink = {
  get: async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null,
  subscribe(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
