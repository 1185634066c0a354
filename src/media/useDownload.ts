import { useEffect, useRef, useState } from 'react';
import { timeLimits, withTimeLimit } from '#/api/timeLimits';
import { useValueRef } from '#/hooks/useValueRef';
import { type DownloadedFile, downloadFile } from '#/platform/downloads';

export type Download = {
  /** Also true before the download has begun. */
  loading: boolean;
  error: boolean;
  blobResponse?: DownloadedFile;
  /** Downloads the file again. Missing if there is no address. */
  retry?(): void;
};

/** Downloads a file when the component mounts. Without an address, `error` is true from the start. */
export function useDownload(
  url: string | null,
  getName: () => string,
  onLoad?: (file: DownloadedFile) => void,
): Download {
  const [download, setDownload] = useState<Omit<Download, 'retry'>>({
    loading: url !== null,
    error: url === null,
  });
  const latest = useValueRef(onLoad);
  const running = useRef<AbortController>(undefined);

  const load = () => {
    if (url === null) return;
    running.current = new AbortController();
    const start = (signal: AbortSignal) => downloadFile(url, getName(), signal);
    withTimeLimit(timeLimits.file, start, running.current).then(
      (blobResponse) => {
        setDownload({ loading: false, error: false, blobResponse });
        latest.current?.(blobResponse);
      },
      () => setDownload({ loading: false, error: true }),
    );
  };
  useEffect(() => {
    load();
    // Otherwise, this download could write into the next file with the same name.
    return () => running.current?.abort();
  }, []);

  const retry = () => {
    setDownload({ loading: true, error: false });
    load();
  };
  return { ...download, retry: url === null ? undefined : retry };
}
