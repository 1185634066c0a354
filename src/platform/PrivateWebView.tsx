import { useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';

/** The page that sent a message. A browser reports only the page's origin. */
export type Sender = { origin: string; path?: string };

export type PrivateWebViewProps = {
  title: string;
  address: string;
  /** Decides whether a page may load. Not every platform asks. */
  shouldLoad(address: string): boolean;
  onMessage(text: string, sender: Sender): void;
};

/** Android reports only the origin of the sender, so the path comes from the page that the web view shows. */
const getSenderAddress = (reported: string, shown: string) =>
  Platform.OS === 'android' && shown.startsWith(`${reported}/`) ? shown : reported;

/** Shows web pages without the cookies of earlier visits. On Android, the pages still have their `localStorage`. */
export function PrivateWebView({ address, shouldLoad, onMessage }: PrivateWebViewProps) {
  const shownAddress = useRef('');

  return (
    <WebView
      source={{ uri: address }}
      incognito
      startInLoadingState
      scalesPageToFit
      nestedScrollEnabled
      onShouldStartLoadWithRequest={({ mainDocumentURL, url }) => shouldLoad(mainDocumentURL || url)}
      onNavigationStateChange={({ url }) => {
        shownAddress.current = url;
      }}
      onMessage={({ nativeEvent: { data, url } }) => {
        const address = getSenderAddress(url, shownAddress.current);
        // Any page can send messages, even one without an origin, which reports "null".
        if (!URL.canParse(address)) return;
        const { origin, pathname } = new URL(address);
        onMessage(data, { origin, path: pathname });
      }}
    />
  );
}
