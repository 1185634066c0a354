import { crashReports } from '#/platform/crashReports';
import { type DownloadedFile, shareDownload } from '#/platform/downloads';

/** Opens the share sheet for a downloaded file. The caller can't wait for the result. */
export const ShareHelper = {
  shareFile(file: DownloadedFile, mimeType: string): void {
    shareDownload(file, mimeType).catch((error) => crashReports.captureException(error));
  },
  sharePDFFile(file: DownloadedFile): void {
    ShareHelper.shareFile(file, 'application/pdf');
  },
};
