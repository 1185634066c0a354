import type { DocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import type {
  CyovDataInput,
  ExpectedServiceTimeline,
  ServiceCategory,
  VendorDispatchRequestStatus,
  VendorMatchesInput,
  WorkOrderRequestType,
} from '#/graphql/schema.generated';
import { useChange } from '#/screen/useChange';
import { FetchWorkOrderActivitiesDocument } from '#/workOrders/details/fetchWorkOrderActivities.generated';
import { Facility_DailyMenuScreen_CreateCyovDispatchDocument } from './createCyovDispatch.generated';
import type { VendorMatch } from './vendorSelection';

/** A timeline that took the place of one that was no longer valid. */
type NewTimeline = {
  expectedServiceTimeline: { key: ExpectedServiceTimeline };
  firstVisitSchedulingNotes: string;
};

/** What the choice of a vendor needs to know. */
export type DispatchParams = {
  /** The job for which vendors are matched. */
  dispatchContext: VendorMatchesInput;
  /** Resolves to whether the vendor was asked. A failure has been shown by then. */
  onSubmit(
    vendorMatch: VendorMatch,
    newTimeline?: NewTimeline,
    cyovData?: CyovDataInput,
    dispatchNote?: string,
    isCustomDispatchNote?: boolean,
  ): Promise<boolean>;
  /** Without a match the user reads so before the choice closes. */
  confirmNoneMatched?: boolean;
  /** There is nobody to choose from, and the user knows it if that was asked for. */
  onNoneMatched?(): unknown;
  workOrder?: { id: string };
  /** The request that led to no vendor. */
  request?: { status: VendorDispatchRequestStatus };
  /** The owner goes on to a review of the choice. */
  hasReviewScreenAfter?: boolean;
  /** Another vendor has the work order already. */
  isChangingVendor?: boolean;
};

/** What a work order tells the search for vendors. */
type Job = {
  id: string;
  correlationId: string | null;
  facility: { id: string };
  serviceCategory: ServiceCategory | null;
  taxonomyNode: { id: string } | null;
  symptom: { id: string } | null;
  equipment: { id: string } | null;
  overtimeApprovedBy: object | null;
  expectedServiceTimeline: { key: ExpectedServiceTimeline } | null;
  isSuspectedCallback: boolean;
  isUnderWarranty: boolean;
  requestType: WorkOrderRequestType | null;
};

type WorkOrder = Job & { title: string; description: string | null; images: readonly { url: string }[] };

export const getDispatchContext = (job: Job): VendorMatchesInput => ({
  workOrderId: job.id,
  correlationId: job.correlationId,
  facility: job.facility.id,
  serviceCategory: job.serviceCategory,
  taxonomyNode: job.taxonomyNode?.id ?? null,
  symptom: job.symptom?.id ?? null,
  equipment: job.equipment?.id ?? null,
  overtimeApproved: job.overtimeApprovedBy !== null,
  expectedServiceTimeline: job.expectedServiceTimeline?.key,
  isUnderWarranty: job.isUnderWarranty,
  isSuspectedCallback: job.isSuspectedCallback,
  requestType: job.requestType,
});

/**
 * For a work order that the vendors asked so far didn't take: gives what opens the choice of another one, who is
 * then asked.
 */
export function useCyovDispatch(options: { success: string; refetch?: readonly DocumentNode[] }) {
  const client = useApolloClient();
  const { run } = useChange();

  return (workOrder: WorkOrder, request?: DispatchParams['request']): DispatchParams => ({
    dispatchContext: {
      ...getDispatchContext(workOrder),
      title: workOrder.title,
      description: workOrder.description,
      images: workOrder.images.map(({ url }) => url),
    },
    workOrder,
    request,
    confirmNoneMatched: true,
    hasReviewScreenAfter: false,
    onSubmit: (vendorMatch, newTimeline, cyovData, dispatchNote, isCustomDispatchNote) =>
      run(
        async (send) => {
          await send(Facility_DailyMenuScreen_CreateCyovDispatchDocument, {
            input: {
              workOrderId: workOrder.id,
              selectedVendorId: vendorMatch.vendor.id,
              expectedServiceTimeline: newTimeline?.expectedServiceTimeline.key,
              firstVisitSchedulingNotes: newTimeline?.firstVisitSchedulingNotes,
              cyovData,
              dispatchNote,
              isCustomDispatchNote,
            },
          });
          // No screen watches them, so they are read here.
          await client
            .query({
              query: FetchWorkOrderActivitiesDocument,
              variables: { workOrderId: workOrder.id },
              fetchPolicy: 'network-only',
            })
            .catch(() => {});
        },
        { ...options, subject: workOrder.id },
      ),
  });
}
