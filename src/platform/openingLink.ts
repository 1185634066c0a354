import { Linking } from 'react-native';

/** Links that open the app, or reach it while it runs. */
export const openingLink = {
  get: (): Promise<string | null> => Linking.getInitialURL(),
  subscribe(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
