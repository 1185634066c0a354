import { issueFields } from '#/changes/edit/issueFields';
import { readPhoneNumber } from '#/formatting/phone';
import {
  type CreateWorkOrderV2Input,
  type EditWorkOrderInput,
  type SubmitWorkOrderInput,
  WorkOrderRequestType,
} from '#/graphql/schema.generated';
import { getPhotoName, type StoredPhoto } from '#/media/storedPhoto';
import { applyToListSince, getChangedFields } from '#/screen/changedFields';
import type { PointOfContact } from '#/workOrderForm/createPointOfContact';
import type { WorkOrderFormValues as Values } from '#/workOrderForm/WorkOrderFormContextProvider';
import type { WorkOrderFormSubmission } from './submission';

type Request = { requestType: WorkOrderRequestType | null; locale: string };

/** A number that nobody touched goes out as it is stored, readable or not. */
const getPhoneNumber = (contact: PointOfContact | null, locale: string, stored?: string | null) =>
  stored && contact?.phoneNumber === stored ? stored : readPhoneNumber(contact?.phoneNumber, locale);

const getEquipmentId = ({ equipment }: Values) => (equipment === 'other' ? null : equipment?.id);

export const getCreateInput = (
  { correlationId, formValues }: WorkOrderFormSubmission,
  images: StoredPhoto[],
  request: Request & { originalWorkOrderId?: string },
): CreateWorkOrderV2Input => {
  const { issue, pointOfContact, expectedServiceTimeline: timeline } = formValues;
  return {
    correlationId,
    requestType: request.requestType,
    facilityId: formValues.facility?.id ?? '',
    serviceCategory: formValues.serviceCategory,
    equipmentId: getEquipmentId(formValues),
    isUnderWarranty: formValues.isUnderWarranty,
    taxonomyNodeId: issue?.taxonomyNodeId,
    symptomId: issue?.symptom?.id,
    title: issue?.customTitle,
    images,
    pointOfContact: pointOfContact?.user
      ? { userId: pointOfContact.user.id }
      : {
          fullName: pointOfContact?.fullName,
          phoneNumber: getPhoneNumber(pointOfContact, request.locale),
        },
    facilityAccessDetails: formValues.facilityAccessDetails,
    troubleshootingSessionId: formValues.troubleshootingSessionId,
    description: formValues.description,
    isSuspectedCallback: formValues.isSuspectedCallback,
    isCallback: false,
    expectedServiceTimeline: timeline?.key,
    // Staff who are given a day need no timeline, nor what was noted for one.
    firstVisitSchedulingNotes: timeline ? formValues.firstVisitSchedulingNotes : '',
    selectedVendorId: formValues.vendorMatch?.vendor.id,
    callbackOriginalWorkOrderId: request.originalWorkOrderId,
  };
};

/** What a work order has that the form doesn't show. */
export type StoredDetails = {
  canEditMatchingDetails: boolean;
  storedPhoneNumber?: string | null;
  /** What others have noted for the first visit. */
  storedNotes?: string;
};

type Edit = Request & StoredDetails;

/** Null clears what the work order had: a symptom that no longer fits, a vendor that isn't wanted any more. */
const getFields = (formValues: Values, request: Edit) => {
  const { issue, pointOfContact, expectedServiceTimeline: timeline } = formValues;
  return {
    serviceCategory: formValues.serviceCategory,
    description: formValues.description ?? '',
    equipmentId: getEquipmentId(formValues),
    isUnderWarranty: formValues.isUnderWarranty,
    taxonomyNodeId: issue?.taxonomyNodeId ?? null,
    symptomId: issue?.symptom?.id ?? null,
    title: issue?.customTitle,
    pointOfContact: {
      fullName: pointOfContact?.fullName,
      phoneNumber: getPhoneNumber(pointOfContact, request.locale, request.storedPhoneNumber),
      userId: pointOfContact?.user?.id,
    },
    facilityAccessInfo: formValues.facilityAccessDetails,
    ...(request.requestType === WorkOrderRequestType.Repair && {
      isSuspectedCallback: formValues.isSuspectedCallback,
      selectedVendorId: formValues.vendorMatch?.vendor.id ?? null,
    }),
    ...(request.canEditMatchingDetails && {
      // One that was chosen anew promises another arrival, though it may be of the same kind.
      timeline: timeline && { key: timeline.key, arrival: timeline.expectedArrivalTimestamp },
      // Staff who are given a day need no timeline, and hear nothing of what was noted for it.
      firstVisitSchedulingNotes: timeline
        ? formValues.firstVisitSchedulingNotes
        : (request.storedNotes ?? ''),
    }),
  };
};

type EditInput = Omit<EditWorkOrderInput, 'workOrderId'>;

/** What the user has changed since the work order held `before`. */
export function getEditInput(before: Values, now: Values, request: Edit): EditInput {
  const { timeline, ...changes } = getChangedFields(
    getFields(before, request),
    getFields(now, request),
    issueFields,
  );
  return { ...changes, ...(timeline !== undefined && { expectedServiceTimeline: timeline?.key ?? null }) };
}

/** What a work order holds. */
export type Content = { values: Values; photos: readonly StoredPhoto[] };

/**
 * What to save so that a work order holds what the form does now. Besides the first of `possibleContents` it may have got any of
 * the others, so what was changed back since goes out too.
 */
export function getChanges(
  possibleContents: readonly Content[],
  { values, photos }: Content,
  latest: { requestType: WorkOrderRequestType | null; images: readonly StoredPhoto[] },
  request: Edit,
): EditInput {
  const input: EditInput = Object.assign(
    {},
    ...possibleContents.map((former) => getEditInput(former.values, values, request)),
  );
  if (request.requestType !== latest.requestType) input.requestType = request.requestType;

  const stored = latest.images.map(({ url }) => ({ url }));
  const formerPhotos = possibleContents.map((former) => former.photos);
  const images = applyToListSince(formerPhotos, photos, stored, getPhotoName);
  if (JSON.stringify(images) !== JSON.stringify(stored)) input.images = images;
  return input;
}

export const getSubmitInput = (workOrderId: string, formValues: Values): SubmitWorkOrderInput => ({
  workOrderId,
  cyovData: formValues.cyovData,
  internalAppointmentDate: formValues.internalAppointmentDate,
  teamMemberIds: formValues.teamMembers.map(({ id }) => id),
  dispatchNote: formValues.dispatchNote,
  isCustomDispatchNote: formValues.isCustomDispatchNote,
});
