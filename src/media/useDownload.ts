import { useEffect, useState } from 'react';
import { timeLimits, withTimeLimit } from '#/api/timeLimits';
import { useValueRef } from '#/hooks/useValueRef';
import { type DownloadedFile, downloadFile } from '#/platform/downloads';

export type Download = {
  /** Also true before the download has begun. */
  loading: boolean;
  error: boolean;
  blobResponse?: DownloadedFile;
  /** Downloads it anew; absent without an address. */
  retry?(): void;
};

/** Downloads a file when its owner is first shown. Without an address that fails at once. */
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

  const load = () => {
    if (url === null) return;
    withTimeLimit(timeLimits.file, () => downloadFile(url, getName())).then(
      (blobResponse) => {
        setDownload({ loading: false, error: false, blobResponse });
        latest.current?.(blobResponse);
      },
      () => setDownload({ loading: false, error: true }),
    );
  };
  useEffect(load, []);

  const retry = () => {
    setDownload({ loading: true, error: false });
    load();
  };
  return { ...download, retry: url === null ? undefined : retry };
}
