import { Field } from '#/components/fields/Field';
import { LinkText } from '#/components/LinkText';
import { Column } from '#/components/layout/Column';
import { TeamMemberAssignmentStrings } from '#/strings/TeamMemberAssignmentStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { ClientUserCard } from './ClientUserCard';

type Props = { workOrder: WorkOrderOnPage; onShowReassignStaff(params: { workOrderId: string }): void };

/** The members of the staff who work on it now. */
export function StaffAssignmentField({ workOrder, onShowReassignStaff }: Props) {
  const openAssignments = workOrder.teamMemberAssignments.filter(({ outcome }) => !outcome);
  return (
    <Field
      label={TeamMemberAssignmentStrings.assignedTeamMemberLabel}
      action={
        <LinkText onPress={() => onShowReassignStaff({ workOrderId: workOrder.id })}>
          {TeamMemberAssignmentStrings.reassign}
        </LinkText>
      }
    >
      <Column gap={16} paddingTop={4}>
        {openAssignments.map(({ id, assignedUser }) => (
          <ClientUserCard key={id} user={assignedUser} />
        ))}
      </Column>
    </Field>
  );
}
