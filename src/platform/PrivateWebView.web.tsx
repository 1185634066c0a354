import { useEffect, useRef } from 'react';
import type { PrivateWebViewProps } from './PrivateWebView';
import { useValueRef } from './useValueRef';

/** A frame: the browser lets nobody see or stop what it loads. */
export function PrivateWebView({ title, address, onMessage }: PrivateWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const onMessageRef = useValueRef(onMessage);

  useEffect(() => {
    const receive = ({ source, origin, data }: MessageEvent) => {
      const isOurs = source !== null && source === frame.current?.contentWindow;
      if (isOurs && typeof data === 'string') onMessageRef.current(data, { origin });
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return <iframe ref={frame} title={title} src={address} style={{ flex: 1, border: 0 }} />;
}
