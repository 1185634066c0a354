import { createPointOfContact } from '#/workOrderForm/createPointOfContact';
import type { Facility_WorkOrderScreen_WorkOrderFragment as WorkOrder } from '../WorkOrderScreen.generated';

/** What the editors of the contact and of the way into the facility begin with. */
export const getFacilityInformationParams = (workOrder: WorkOrder) => ({
  submittedById: workOrder.submittedBy?.id ?? '',
  facilityId: workOrder.facility.id,
  initialValues: {
    facilityAccessDetails: workOrder.facilityAccessInfo ?? '',
    pointOfContact: createPointOfContact(workOrder.pointOfContact ?? {}),
  },
});

export type FacilityInformationParams = ReturnType<typeof getFacilityInformationParams>;

/** What the editors of the problem and of the equipment begin with. */
export const getIssueParams = (workOrder: WorkOrder) => ({
  client: workOrder.facility.clientOrganization,
  workOrderId: workOrder.id,
  facility: workOrder.facility,
  canEditMatchingDetails: workOrder.canEditMatchingDetails,
  isCallbackWorkOrder: workOrder.callbackOriginalWorkOrder !== null,
  initialValues: {
    serviceCategory: workOrder.serviceCategory,
    symptom: workOrder.symptom,
    taxonomyNode: workOrder.taxonomyNode,
    description: workOrder.description,
    images: workOrder.images.map(({ id, url }) => ({ key: id, uri: url })),
    equipment: workOrder.equipment,
    isUnderWarranty: workOrder.isUnderWarranty,
    title: workOrder.title,
  },
});

export type IssueParams = ReturnType<typeof getIssueParams>;
