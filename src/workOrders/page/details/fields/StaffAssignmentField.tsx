import { Field } from '#/components/fields/Field';
import { LinkText } from '#/components/LinkText';
import { Column } from '#/components/layout/Column';
import { getAssignedUsers } from '#/dispatch/staff/getAssignedUsers';
import { TeamMemberAssignmentStrings } from '#/strings/TeamMemberAssignmentStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { ClientUserCard } from './ClientUserCard';

type Props = { workOrder: WorkOrderOnPage; onShowReassignStaff(params: { workOrderId: string }): void };

/** Shows the staff members who haven't finished their part of the work yet. */
export function StaffAssignmentField({ workOrder, onShowReassignStaff }: Props) {
  const users = getAssignedUsers(workOrder.teamMemberAssignments);
  if (users.length === 0) return null;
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
        {users.map((user) => (
          <ClientUserCard key={user.id} user={user} />
        ))}
      </Column>
    </Field>
  );
}
