import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { Facility_Vendors_MatchCard_MatchFragment } from '#/dispatch/vendors/matchFragments.generated';
import type { ExpectedServiceTimeline, VendorMatchesInput } from '#/graphql/schema.generated';
import type { DownloadedFile } from '#/platform/downloads';
import type { ExpectedServiceTimelineOption } from '#/workOrderForm/expectedServiceTimeline';
import { openRoute } from './openRoute';

/**
 * Removes the previewed file. Until a returned promise settles, the preview is blocked; `false` says that the
 * file is still there. `close` leaves the preview, unless the person has left it before.
 */
export type RemoveFile = (close: () => void) => unknown;

/** What takes the place of a timeline that can no longer be had. */
export type NewSchedulingTimeline = {
  expectedServiceTimeline: ExpectedServiceTimelineOption;
  firstVisitSchedulingNotes: string;
};

export type ChooseNewSchedulingTimelineParams = {
  facilityId: string;
  /** The one that can no longer be had. */
  initialExpectedServiceTimeline: { key: ExpectedServiceTimeline; expectedArrivalTimestamp: string | null };
  initialFirstVisitSchedulingNotes: string;
  /**
   * Sends the work order with the new timeline. Until a returned promise settles, the screen is busy. `close`
   * leaves the screen, unless the person has left it before.
   */
  onSubmit(choice: NewSchedulingTimeline, close: () => void): unknown;
};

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
  MatchDetails: {
    dispatchContext: VendorMatchesInput;
    match: Facility_Vendors_MatchCard_MatchFragment;
    favorited: boolean;
  };
  NewMatchDetails: {
    dispatchContext: VendorMatchesInput;
    match: Facility_Vendors_MatchCard_MatchFragment;
    /** In whose currency the prices are. */
    organizationId: string | undefined;
  };
  ChooseNewSchedulingTimeline: ChooseNewSchedulingTimelineParams;
};

/** Opens the full-screen utilities that any screen may need. */
export function useUtilityScreens() {
  const navigation = useNavigation<NavigationProp<UtilityRoutes>>();
  return useMemo(() => {
    const opener =
      <Name extends keyof UtilityRoutes>(name: Name) =>
      (params: UtilityRoutes[Name]) =>
        openRoute<Pick<UtilityRoutes, Name>, Name>(navigation, name, params);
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
