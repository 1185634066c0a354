import { type ReactNode, useState } from 'react';
import { AnalyticsEventName } from '#/analytics/events';
import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { LoaderOverlay } from '#/components/feedback/LoaderOverlay';
import { IconButton } from '#/components/IconButton';
import { Bin } from '#/components/icons/Bin';
import { FolderRemove } from '#/components/icons/FolderRemove';
import { Share1 } from '#/components/icons/Share1';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import type { RemoveFile } from '#/navigation/useUtilityScreens';
import { crashReports } from '#/platform/crashReports';
import type { DownloadedFile } from '#/platform/downloads';
import { Screen } from '#/screen/Screen';
import { AttachmentsScreenStrings as Strings } from '#/strings/AttachmentsScreenStrings';
import { useTrackFile } from './useTrackFile';

type Props = {
  url: string;
  /** The downloaded file. Until the download has finished, there is nothing to share. */
  file: DownloadedFile | undefined;
  onShare(file: DownloadedFile): void;
  onRemove?: RemoveFile;
  loading?: boolean;
  useDeleteConfirmation?: boolean;
  children: ReactNode;
};

/** The screen around the preview of a file, with buttons for sharing and deleting it. */
export function AttachmentPreviewScreen({
  url,
  file,
  onShare,
  onRemove,
  loading = false,
  useDeleteConfirmation = false,
  children,
}: Props) {
  const [confirming, setConfirming] = useState(false);
  const [removing, setRemoving] = useState(false);
  const trackFile = useTrackFile();
  const close = useCloseScreen();

  const share = (file: DownloadedFile) => {
    onShare(file);
    trackFile(AnalyticsEventName.FILE_DOWNLOADED, url);
  };

  const removeFile = async () => onRemove?.(() => close());

  const remove = async () => {
    if (removing) return;
    setRemoving(true);
    const isRemoved = await removeFile().catch((error) => {
      crashReports.captureException(error);
      return false;
    });
    // After a failure, the confirmation stays open, so that the user can try again.
    if (isRemoved !== false) setConfirming(false);
    setRemoving(false);
  };

  return (
    <Screen
      navigationType="back"
      background="content"
      action={
        <>
          {onRemove && (
            <IconButton
              icon={Bin}
              color="critical"
              accessibilityLabel="Delete"
              onPress={useDeleteConfirmation ? () => setConfirming(true) : remove}
            />
          )}
          {file && <IconButton icon={Share1} onPress={() => share(file)} />}
        </>
      }
    >
      {children}
      {onRemove && useDeleteConfirmation && (
        <BottomDrawerMessage
          visible={confirming}
          Icon={FolderRemove}
          iconColor="critical"
          title={Strings.deleteAttachmentTitle}
          description={Strings.deleteAttachmentDescription}
          primaryActionLabel={Strings.deleteAttachmentButton}
          primaryActionColor="critical"
          onPressPrimaryAction={remove}
          secondaryActionLabel={Strings.cancelDeleteButton}
          onPressSecondaryAction={() => setConfirming(false)}
          loading={removing}
          onDismiss={() => setConfirming(false)}
        />
      )}
      {(loading || removing) && <LoaderOverlay />}
    </Screen>
  );
}
