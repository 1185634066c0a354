import { CommonActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { MatchDetailsParams, NewMatchDetailsParams } from '#/dispatch/matchDetails/matchDetailsParams';
import type { DownloadedFile } from '#/platform/downloads';
import type { ChooseNewSchedulingTimelineParams } from '#/workOrderForm/newSchedulingTimeline';

/**
 * Deletes the previewed file. The preview is blocked until a returned promise settles. The result `false`
 * means that the file still exists. `close` closes the preview, unless the user has already left it.
 */
export type RemoveFile = (close: () => void) => unknown;

/** Params of the utility routes. The screens return their results through the callbacks. */
export type UtilityRoutes = {
  Image: { image: string; onRemove?(): void };
  PDF: {
    pdf: string;
    /** Whether the file is a PDF. If you don't know, leave it out: the end of the address then decides. */
    isPDF?: boolean;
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

/** Returns functions that open full-screen utilities, such as the camera. */
export function useUtilityScreens() {
  const navigation = useNavigation();
  return useMemo(() => {
    const opener =
      <Name extends keyof UtilityRoutes>(name: Name) =>
      (params: UtilityRoutes[Name]) =>
        // Doesn't return to a utility that is open further below, because it belongs to a screen that is now
        // covered.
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
