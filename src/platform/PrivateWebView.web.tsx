import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useValueRef } from '#/hooks/useValueRef';
import type { PrivateWebViewProps } from './PrivateWebView';

/** Shows pages in a frame. A browser doesn't let the app see or stop the pages that a frame loads. */
export function PrivateWebView({ title, address, onMessage }: PrivateWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [loaded, setLoaded] = useState(false);
  const onMessageRef = useValueRef(onMessage);

  useEffect(() => {
    const receive = ({ source, origin, data }: MessageEvent) => {
      const isOurs = source !== null && source === frame.current?.contentWindow;
      if (isOurs && typeof data === 'string') onMessageRef.current(data, origin);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return (
    <>
      <iframe
        ref={frame}
        title={title}
        src={address}
        onLoad={() => setLoaded(true)}
        style={{ flex: 1, border: 0 }}
      />
      {!loaded && <ActivityIndicator size="large" style={StyleSheet.absoluteFill} />}
    </>
  );
}
