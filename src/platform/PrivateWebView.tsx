import { WebView } from 'react-native-webview';

export type PrivateWebViewProps = {
  title: string;
  address: string;
  /** Decides whether a page may load. Not every platform asks. */
  shouldLoad(address: string): boolean;
  /** Receives a message from any page, with the origin of that page. */
  onMessage(text: string, origin: string): void;
};

/** Shows web pages without the cookies of earlier visits. On Android, the pages still have their `localStorage`. */
export function PrivateWebView({ address, shouldLoad, onMessage }: PrivateWebViewProps) {
  return (
    <WebView
      source={{ uri: address }}
      incognito
      startInLoadingState
      scalesPageToFit
      nestedScrollEnabled
      onShouldStartLoadWithRequest={({ mainDocumentURL, url }) => shouldLoad(mainDocumentURL || url)}
      onMessage={({ nativeEvent: { data, url } }) => {
        // A page without an origin reports "null".
        if (URL.canParse(url)) onMessage(data, new URL(url).origin);
      }}
    />
  );
}
