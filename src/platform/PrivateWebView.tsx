import { useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';

/** The page that posted a message. A browser tells no more than its origin. */
export type Sender = { origin: string; path?: string };

export type PrivateWebViewProps = {
  title: string;
  address: string;
  /** Asked before each page load, where the platform asks. */
  shouldLoad(address: string): boolean;
  onMessage(text: string, sender: Sender): void;
};

/** Android names only the origin of the page that posted; the view itself knows where that page is. */
const getSenderAddress = (reported: string, shown: string) =>
  Platform.OS === 'android' && shown.startsWith(`${reported}/`) ? shown : reported;

/** Shows web pages, and keeps neither cookies nor storage of them. */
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
        // A page without an origin reports "null", and any page may post.
        if (!URL.canParse(address)) return;
        const { origin, pathname } = new URL(address);
        onMessage(data, { origin, path: pathname });
      }}
    />
  );
}
