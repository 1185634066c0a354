import type { DownloadedFile } from '#/platform/downloads';
import { getStoredName } from '#/platform/getStoredName';
import { useDownload } from './useDownload';

/** Downloads a file to pass it on under its own name. */
export const useFileLoader = (
  url: string | null,
  fileName: string,
  onLoad?: (file: DownloadedFile) => void,
) => useDownload(url, () => getStoredName(fileName), onLoad);
