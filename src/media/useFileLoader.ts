import type { DownloadedFile } from '#/platform/downloads';
import { getStoredName } from '#/platform/getStoredName';
import { useDownload } from './useDownload';

/** Downloads a file under its own name, so that the user can share it. */
export const useFileLoader = (
  url: string | null,
  fileName: string,
  onLoad?: (file: DownloadedFile) => void,
) => useDownload(url, () => getStoredName(fileName), onLoad);
