import type { ReactNode } from 'react';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import type { VendorMatch } from '../vendors/vendorSelection';

type Props = {
  /** The job for which the vendor was found. */
  dispatchContext: VendorMatchesInput;
  match: VendorMatch;
  titleIcon?: ReactNode;
  gap: number;
  children: ReactNode;
};

/** The frame of all screens about a single vendor. */
export const MatchScreen = ({ dispatchContext, match, titleIcon, gap, children }: Props) => (
  <Screen
    navigationType="dismiss"
    analyticsContext={{
      work_order_id: dispatchContext.workOrderId,
      facility_id: dispatchContext.facility,
      correlation_id: dispatchContext.correlationId,
      vendor_id: match.vendor.id,
    }}
  >
    <ScreenScrollView>
      <ScreenTitle titleIcon={titleIcon}>{match.vendor.name}</ScreenTitle>
      <ScreenContent gap={gap}>{children}</ScreenContent>
    </ScreenScrollView>
  </Screen>
);
