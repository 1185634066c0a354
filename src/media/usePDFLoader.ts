import type { DownloadedFile } from '#/platform/downloads';
import { useDownload } from './useDownload';

const createName = () => `invoice_${Math.random().toString(36).slice(7)}.pdf`;

/** Downloads a file for display, under a name of its own. */
export const usePDFLoader = (url: string | null, onLoad?: (file: DownloadedFile) => void) =>
  useDownload(url, createName, onLoad);
