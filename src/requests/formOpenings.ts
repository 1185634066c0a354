import { WorkOrderRequestType } from '#/graphql/schema.generated';

/** The steps of a request, as the routes of its stack. */
export type FormStep =
  | 'GeneralInfo'
  | 'Issue'
  | 'Attachments'
  | 'Scheduling'
  | 'FacilityInfo'
  | 'NewSelectVendor'
  | 'SelectStaffMember'
  | 'Review';

/** How the form opens on a work order that exists. */
export type FormOpening = {
  requestType: WorkOrderRequestType;
  /** The way back from it leaves the form. */
  firstStep: FormStep;
  submitAfterEdited: boolean;
};

/** Once it is decided who looks after a triaged work order, it lacks only what they need to know. */
export const getTriageOpening = (requestType: WorkOrderRequestType): FormOpening => ({
  requestType,
  firstStep: requestType === WorkOrderRequestType.AssignToStaffMember ? 'FacilityInfo' : 'Scheduling',
  submitAfterEdited: true,
});

export const getChangedTypeOpening = (requestType: WorkOrderRequestType): FormOpening => ({
  requestType,
  firstStep: 'GeneralInfo',
  submitAfterEdited: false,
});

export const submitToVendorOpening = getTriageOpening(WorkOrderRequestType.Repair);

export const assignToStaffOpening: FormOpening = {
  ...getTriageOpening(WorkOrderRequestType.AssignToStaffMember),
  firstStep: 'SelectStaffMember',
};
