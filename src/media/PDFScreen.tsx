import { useState } from 'react';
import { AnalyticsEventName } from '#/analytics/events';
import type { RemoveFile, UtilityRoutes } from '#/navigation/useUtilityScreens';
import type { DownloadedFile } from '#/platform/downloads';
import { AttachmentPreviewScreen } from './AttachmentPreviewScreen';
import { FileView } from './FileView';
import { ShareHelper } from './ShareHelper';
import { useTrackFile } from './useTrackFile';

/** Shows a PDF. Once it has loaded, the user can share it. */
export function PDFScreen({ pdf, isPDF, onRemove, trackingId, ...preview }: UtilityRoutes['PDF']) {
  const [file, setFile] = useState<DownloadedFile>();
  const trackFile = useTrackFile();

  const remove: RemoveFile = async (close) => {
    const isRemoved = await onRemove?.(close);
    if (isRemoved !== false) trackFile(AnalyticsEventName.FILE_DELETED, pdf, trackingId);
    return isRemoved;
  };

  return (
    <AttachmentPreviewScreen
      {...preview}
      url={pdf}
      file={file}
      onShare={ShareHelper.sharePDFFile}
      onRemove={onRemove && remove}
    >
      <FileView fileUri={pdf} isPDF={isPDF} onPDFLoad={setFile} />
    </AttachmentPreviewScreen>
  );
}
