import { ClientWorkOrderStatus, WorkOrderRequestType } from '#/graphql/schema.generated';
import { ChangeStrings } from '#/strings/ChangeStrings';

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
  /** Somebody decides who looks after the work order: nobody else may have done so before. */
  isTriage?: boolean;
};

/** Once it is decided who looks after a work order, it lacks only what they need to know. */
const getSendingOpening = (requestType: WorkOrderRequestType): FormOpening => ({
  requestType,
  firstStep: requestType === WorkOrderRequestType.AssignToStaffMember ? 'FacilityInfo' : 'Scheduling',
  submitAfterEdited: true,
});

export const getTriageOpening = (requestType: WorkOrderRequestType): FormOpening => ({
  ...getSendingOpening(requestType),
  isTriage: true,
});

export const getChangedTypeOpening = (requestType: WorkOrderRequestType): FormOpening => ({
  requestType,
  firstStep: 'GeneralInfo',
  submitAfterEdited: false,
});

export const submitToVendorOpening = getSendingOpening(WorkOrderRequestType.Repair);

export const assignToStaffOpening: FormOpening = {
  ...getSendingOpening(WorkOrderRequestType.AssignToStaffMember),
  firstStep: 'SelectStaffMember',
};

type WorkOrder = { canSubmit: boolean; clientStatus: ClientWorkOrderStatus | null };

const { Triage, AssignedToTeamMember } = ClientWorkOrderStatus;

/** Why a form that sends the work order on has no use any more, where that is so. */
export function getObstacle(
  { canSubmit, clientStatus }: WorkOrder,
  { submitAfterEdited, isTriage }: Pick<FormOpening, 'submitAfterEdited' | 'isTriage'>,
): string | undefined {
  if (!submitAfterEdited) return undefined;
  const isWithOrganization = clientStatus === Triage || clientStatus === AssignedToTeamMember;
  // Nobody was faster: the user never had the right.
  if (!canSubmit && isWithOrganization) return ChangeStrings.refused;
  if (!canSubmit || (isTriage && clientStatus !== Triage)) return ChangeStrings.noLongerPossible;
  return undefined;
}
