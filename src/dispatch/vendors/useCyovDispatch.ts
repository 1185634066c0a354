import type { DocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useToast } from '#/components/feedback/ToastProvider';
import { getTime } from '#/formatting/dates';
import {
  type CyovDataInput,
  type ExpectedServiceTimeline,
  type ServiceCategory,
  type VendorDispatchRequestStatus,
  type VendorMatchesInput,
  WorkOrderPermission,
  type WorkOrderRequestType,
} from '#/graphql/schema.generated';
import type { Ask } from '#/screen/changeRequests';
import { isAllowed } from '#/screen/isAllowed';
import { useChange } from '#/screen/useChange';
import { ChangeStrings } from '#/strings/ChangeStrings';
import { FetchWorkOrderActivitiesDocument } from '#/workOrders/details/fetchWorkOrderActivities.generated';
import {
  Facility_DailyMenuScreen_CreateCyovDispatchDocument as CreateCyovDispatch,
  Facility_CyovDispatch_GetVendorDispatchDocument as GetVendorDispatch,
} from './createCyovDispatch.generated';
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
 * then asked. As long as that is under way, there is no second choice.
 */
export function useCyovDispatch({
  success,
  ...options
}: {
  success: string;
  refetch?: readonly DocumentNode[];
}) {
  const client = useApolloClient();
  const { showToast } = useToast();
  const { run, isBusyWith } = useChange();

  const askForRequests = async (ask: Ask, id: string) => {
    const { workOrder } = await ask(GetVendorDispatch, { id }, [
      'workOrder.vendorDispatch.requests.id',
      'workOrder.vendorDispatch.requests.startedAt',
      'workOrder.vendorDispatch.requests.vendor.id',
    ]);
    return workOrder?.vendorDispatch?.requests ?? [];
  };

  const getDispatchParams = (workOrder: WorkOrder, request?: DispatchParams['request']): DispatchParams => ({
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
    async onSubmit(vendorMatch, newTimeline, cyovData, dispatchNote, isCustomDispatchNote) {
      const { id } = workOrder;
      const selectedVendorId = vendorMatch.vendor.id;
      let isOtherVendorAsked = false;

      const isAsked = await run(
        async (send) => {
          let askedVendorIds: string[] = [];
          const input = {
            workOrderId: id,
            selectedVendorId,
            expectedServiceTimeline: newTimeline?.expectedServiceTimeline.key,
            firstVisitSchedulingNotes: newTimeline?.firstVisitSchedulingNotes,
            cyovData,
            dispatchNote,
            isCustomDispatchNote,
          };
          const answer = await send(
            CreateCyovDispatch,
            { input },
            {
              content: id,
              // A request has no time until it has reached its vendor.
              readExisting: (ask) => askForRequests(ask, id),
              async isAlreadySaved(ask, { since, existingIds }) {
                const added = (await askForRequests(ask, id)).filter(
                  (request) =>
                    !existingIds.includes(request.id) &&
                    (!request.startedAt || getTime(request.startedAt) >= since.getTime()),
                );
                askedVendorIds = added.map(({ vendor }) => vendor.id);
                return added.length > 0;
              },
            },
          );
          // After a lost answer the user may have chosen somebody else, but one vendor is asked at a time.
          isOtherVendorAsked = !answer && !askedVendorIds.includes(selectedVendorId);
          // No screen watches them, so they are read here.
          const variables = { workOrderId: id };
          client
            .query({ query: FetchWorkOrderActivitiesDocument, variables, fetchPolicy: 'network-only' })
            .catch(() => {});
        },
        { ...options, subject: id, isPossible: isAllowed(id, WorkOrderPermission.ChooseVendor) },
      );
      if (!isAsked) return false;
      if (isOtherVendorAsked) showToast(ChangeStrings.choicesNotSent, { variant: 'warning' });
      else showToast(success, { variant: 'success' });
      return true;
    },
  });

  return { getDispatchParams, isAskingFor: isBusyWith };
}
