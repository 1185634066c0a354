import type { DownloadedFile } from '#/platform/downloads';
import { useDownload } from './useDownload';

const createName = () => `invoice_${Math.random().toString(36).slice(7)}.pdf`;

/** Downloads a file under a random name, to show it. */
export const usePDFLoader = (url: string | null, onLoad?: (file: DownloadedFile) => void) =>
  useDownload(url, createName, onLoad);
