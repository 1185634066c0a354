import { Linking } from 'react-native';

/** Links that open the app, or that arrive while it is running. */
export const openingLink = {
  get: (): Promise<string | null> => Linking.getInitialURL(),
  subscribe(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
