import { type RemoveFile, useUtilityScreens } from '#/navigation/useUtilityScreens';
import type { DownloadedFile } from '#/platform/downloads';
import { ShareHelper } from './ShareHelper';

export type Attachment = { url: string; label: string; mimeType: string };

/** Returns a function that shows a PDF or a picture. For any other file, it opens a screen for sharing it. */
export function useOpenAttachment() {
  const { showPDF, showImage, showPreviewUnavailable } = useUtilityScreens();

  return function openAttachment({ url, label, mimeType }: Attachment, onRemove?: RemoveFile): void {
    const removal = { onRemove, useDeleteConfirmation: onRemove !== undefined };
    if (mimeType === 'application/pdf') {
      showPDF({ pdf: url, isPDF: true, ...removal });
    } else if (mimeType === 'image/jpeg' || mimeType === 'image/png') {
      showImage({ image: url });
    } else {
      const onShare = (file: DownloadedFile) => ShareHelper.shareFile(file, mimeType);
      showPreviewUnavailable({ url, fileName: label, onShare, ...removal });
    }
  };
}
