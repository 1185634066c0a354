import { CommonActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { MatchDetailsParams, NewMatchDetailsParams } from '#/dispatch/matchDetails/matchDetailsParams';
import type { DownloadedFile } from '#/platform/downloads';
import type { ChooseNewSchedulingTimelineParams } from '#/workOrderForm/newSchedulingTimeline';

/**
 * Removes the previewed file. Until a returned promise settles, the preview is blocked; `false` says that the
 * file is still there. `close` leaves the preview, unless the person has left it before.
 */
export type RemoveFile = (close: () => void) => unknown;

/** What the utility routes take. They hand their results back through the callbacks. */
export type UtilityRoutes = {
  Image: { image: string; onRemove?(): void };
  PDF: {
    pdf: string;
    onRemove?: RemoveFile;
    loading?: boolean;
    useDeleteConfirmation?: boolean;
    trackingId?: string;
  };
  Camera: { onFinish(uri: string): void };
  CameraRoll: { isMultiple: boolean; onSubmit(uris: string[]): void };
  PreviewUnavailable: {
    url: string;
    fileName: string;
    onShare?(file: DownloadedFile): void;
    onRemove?: RemoveFile;
    loading?: boolean;
    useDeleteConfirmation?: boolean;
  };
  BarcodeScanner: {
    onScan(result: { barcode: string }): void;
    skipLabel?: string;
    onSkip?(): void;
    closeOnScan?: boolean;
  };
  MatchDetails: MatchDetailsParams;
  NewMatchDetails: NewMatchDetailsParams;
  ChooseNewSchedulingTimeline: ChooseNewSchedulingTimelineParams;
};

/** Opens the full-screen utilities that any screen may need. */
export function useUtilityScreens() {
  const navigation = useNavigation();
  return useMemo(() => {
    const opener =
      <Name extends keyof UtilityRoutes>(name: Name) =>
      (params: UtilityRoutes[Name]) =>
        // Never returns to one that is open further below: it serves what was covered since.
        navigation.dispatch(CommonActions.navigate(name, params));
    return {
      showImage: opener('Image'),
      showPDF: opener('PDF'),
      showCamera: opener('Camera'),
      showCameraRoll: opener('CameraRoll'),
      showPreviewUnavailable: opener('PreviewUnavailable'),
      showBarcodeScanner: opener('BarcodeScanner'),
      showMatchDetails: opener('MatchDetails'),
      showNewMatchDetails: opener('NewMatchDetails'),
      showChooseNewSchedulingTimeline: opener('ChooseNewSchedulingTimeline'),
    };
  }, [navigation]);
}
