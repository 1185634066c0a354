import { StyleSheet, View } from 'react-native';
import { EmptyState } from '#/components/feedback/EmptyState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { CommonFileTextSearch } from '#/components/icons/CommonFileTextSearch';
import type { UtilityRoutes } from '#/navigation/useUtilityScreens';
import type { DownloadedFile } from '#/platform/downloads';
import { PreviewUnavailableStrings } from '#/strings/PreviewUnavailableStrings';
import { AttachmentPreviewScreen } from './AttachmentPreviewScreen';
import { FileFailure } from './FileFailure';
import { ShareHelper } from './ShareHelper';
import { useFileLoader } from './useFileLoader';

const shareAnyFile = (file: DownloadedFile) => ShareHelper.shareFile(file, 'application/octet-stream');

/** For files that the app can't show. The user can share them with an app that can. */
export function PreviewUnavailableScreen({
  url,
  fileName,
  loading = false,
  onShare = shareAnyFile,
  ...preview
}: UtilityRoutes['PreviewUnavailable']) {
  const download = useFileLoader(url, fileName);

  return (
    <AttachmentPreviewScreen
      {...preview}
      url={url}
      file={download.blobResponse}
      onShare={onShare}
      loading={loading}
    >
      <View style={{ flex: 1, justifyContent: 'center' }}>
        <View>
          <EmptyState
            icon={CommonFileTextSearch}
            title={PreviewUnavailableStrings.title}
            description={PreviewUnavailableStrings.description}
          />
          {/* Not an overlay, because the user must be able to go back while a large file loads. */}
          {download.loading && <LoadingSpinner size="large" style={styles.belowText} />}
        </View>
        {download.error && <FileFailure onRetry={download.retry} />}
      </View>
    </AttachmentPreviewScreen>
  );
}

const styles = StyleSheet.create({
  /** Keeps the text in place when the spinner disappears. */
  belowText: { position: 'absolute', top: '100%', alignSelf: 'center', marginTop: 8 },
});
