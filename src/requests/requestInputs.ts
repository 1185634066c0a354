import { readPhoneNumber } from '#/formatting/phone';
import {
  type CreateWorkOrderV2Input,
  type EditWorkOrderInput,
  type SubmitWorkOrderInput,
  WorkOrderRequestType,
} from '#/graphql/schema.generated';
import type { PointOfContact } from '#/workOrderForm/createPointOfContact';
import type { WorkOrderFormValues as Values } from '#/workOrderForm/WorkOrderFormContextProvider';
import type { WorkOrderFormSubmission } from './submission';

type Photos = { url: string }[];

/** A number that was stored long ago may be unreadable: it stays as it is. */
const getPhoneNumber = (contact: PointOfContact | null, locale: string) =>
  readPhoneNumber(contact?.phoneNumber, locale) ?? contact?.phoneNumber;

const getEquipmentId = ({ equipment }: Values) => (equipment === 'other' ? null : equipment?.id);

export const getCreateInput = (
  { correlationId, formValues }: WorkOrderFormSubmission,
  images: Photos,
  request: { requestType: WorkOrderRequestType | null; originalWorkOrderId?: string; locale: string },
): CreateWorkOrderV2Input => {
  const { issue, pointOfContact } = formValues;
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
    expectedServiceTimeline: formValues.expectedServiceTimeline?.key,
    firstVisitSchedulingNotes: formValues.firstVisitSchedulingNotes,
    selectedVendorId: formValues.vendorMatch?.vendor.id,
    callbackOriginalWorkOrderId: request.originalWorkOrderId,
  };
};

/** Null clears what the work order had: a symptom that no longer fits, a vendor that isn't wanted any more. */
export const getEditInput = (
  workOrderId: string,
  formValues: Values,
  images: Photos,
  request: { requestType: WorkOrderRequestType | null; canEditMatchingDetails: boolean; locale: string },
): EditWorkOrderInput => {
  const { issue, pointOfContact } = formValues;
  return {
    workOrderId,
    serviceCategory: formValues.serviceCategory,
    requestType: request.requestType,
    description: formValues.description,
    equipmentId: getEquipmentId(formValues),
    isUnderWarranty: formValues.isUnderWarranty,
    taxonomyNodeId: issue?.taxonomyNodeId || null,
    symptomId: issue?.symptom?.id ?? null,
    title: issue?.customTitle,
    images,
    pointOfContact: {
      fullName: pointOfContact?.fullName,
      phoneNumber: getPhoneNumber(pointOfContact, request.locale),
      userId: pointOfContact?.user?.id,
    },
    facilityAccessInfo: formValues.facilityAccessDetails,
    ...(request.requestType === WorkOrderRequestType.Repair && {
      isSuspectedCallback: formValues.isSuspectedCallback,
      selectedVendorId: formValues.vendorMatch?.vendor.id ?? null,
    }),
    ...(request.canEditMatchingDetails && {
      expectedServiceTimeline: formValues.expectedServiceTimeline?.key,
      firstVisitSchedulingNotes: formValues.firstVisitSchedulingNotes,
    }),
  };
};

export const getSubmitInput = (workOrderId: string, formValues: Values): SubmitWorkOrderInput => ({
  workOrderId,
  cyovData: formValues.cyovData,
  internalAppointmentDate: formValues.internalAppointmentDate,
  teamMemberIds: formValues.teamMembers.map(({ id }) => id),
  dispatchNote: formValues.dispatchNote,
  isCustomDispatchNote: formValues.isCustomDispatchNote,
});
