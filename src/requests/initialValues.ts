import type { VendorMatch } from '#/dispatch/vendors/vendorSelection';
import { type ContactUser, createPointOfContact } from '#/workOrderForm/createPointOfContact';
import { getIssue } from '#/workOrderForm/issue';
import { emptyValues, type WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import type { Facility_WorkOrderForm_WorkOrderFragment as WorkOrder } from '#/workOrderForm/workOrderFormFragments.generated';
import type { Facility_EditWorkOrderForm_GetPerformanceProfileQuery } from './requests.generated';

type Profile = Facility_EditWorkOrderForm_GetPerformanceProfileQuery['vendorPerformanceProfile'];

/** The form of a request to do once more what was done on a work order. */
export const getCallbackValues = (workOrder: WorkOrder, me: ContactUser | null): WorkOrderFormValues => ({
  ...emptyValues,
  facility: workOrder.facility,
  serviceCategory: workOrder.serviceCategory,
  equipment: workOrder.equipment,
  issue: getIssue(workOrder),
  isSuspectedCallback: true,
  pointOfContact: me && createPointOfContact({ user: me }),
});

/** The vendor that was wished for, as if it had been found for the job. */
const createMatch = (
  vendor: NonNullable<WorkOrder['requestedVendor']>,
  serviceCategory: WorkOrder['serviceCategory'],
  profile: Profile | undefined,
): VendorMatch => ({
  vendor: {
    ...vendor,
    profile: vendor.profile && { ...vendor.profile, favoritedBrands: vendor.profile.favoritedBrands },
  },
  serviceCategory,
  completedWorkOrderCount: profile?.completedJobsCount ?? 0,
  qualityScore: profile?.scoreSummary?.score ?? null,
  timeToOnsite: null,
  vendorPriceRate: null,
  firstTimeFixRate: null,
  isNewToFacility: false,
  isMpProvider: false,
  willBypassExpiry: false,
  isInherited: false,
  isVerified: false,
  dispatchEnabled: true,
  vendorSkills: [],
  badExperiences: [],
  negativeReviewCount: 0,
  positiveReviewCount: 0,
});

/** The form of a work order that exists. */
export const getStoredValues = (workOrder: WorkOrder, profile: Profile | undefined): WorkOrderFormValues => ({
  ...emptyValues,
  facility: workOrder.facility,
  serviceCategory: workOrder.serviceCategory,
  equipment: workOrder.equipment ?? 'other',
  issue: getIssue(workOrder),
  isSuspectedCallback: workOrder.isSuspectedCallback,
  isUnderWarranty: workOrder.isUnderWarranty,
  description: workOrder.description,
  pointOfContact: createPointOfContact(workOrder.pointOfContact ?? {}),
  facilityAccessDetails: workOrder.facilityAccessInfo ?? '',
  images: workOrder.images.map(({ id, url }) => ({ key: id, uri: url })),
  vendorMatch:
    workOrder.requestedVendor && createMatch(workOrder.requestedVendor, workOrder.serviceCategory, profile),
  assignedStaffMember: workOrder.requestedTeamMember,
  expectedServiceTimeline: workOrder.expectedServiceTimeline,
  firstVisitSchedulingNotes: workOrder.firstVisitSchedulingNotes ?? '',
});
