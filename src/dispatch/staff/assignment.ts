import type { ServiceCategory } from '#/graphql/schema.generated';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { getFullName } from '#/session/getFullName';
import type { Facility_SelectStaffMemberScreen_StaffMemberFragment } from '#/workOrderForm/workOrderFormFragments.generated';

export type StaffMember = Facility_SelectStaffMemberScreen_StaffMemberFragment;

/** Whether the work order is nobody's yet, or changes hands. */
export enum AssignmentFlowState {
  Assign = 0,
  Reassign = 1,
}

export type AssignableWorkOrder = {
  id: string;
  title: string;
  description: string | null;
  serviceCategory: ServiceCategory | null;
  facility: { id: string; name: string };
  equipment: { name: string } | null;
  isSuspectedCallback: boolean;
  images: readonly { url: string }[];
  teamMemberAssignments: readonly { id: string; resolvedAt: string | null }[];
};

export const [AssignmentProvider, useAssignmentState] = createRequiredContext<{
  workOrder: AssignableWorkOrder;
  assignedUser: StaffMember | undefined;
  setAssignedUser(member: StaffMember): void;
  assign(member: StaffMember): Promise<void>;
  isAssigning: boolean;
}>('AssignmentProvider is not mounted.');

/** The assignment that somebody else takes over. */
export const findAssignmentId = ({ teamMemberAssignments }: AssignableWorkOrder): string | undefined =>
  teamMemberAssignments.find(({ resolvedAt }) => !resolvedAt)?.id;

/** Those whose full name contains the text, whatever its case. */
export const simpleTeamMemberSearch = (members: readonly StaffMember[], text: string): StaffMember[] =>
  members.filter((member) => getFullName(member).toLowerCase().includes(text.toLowerCase()));
