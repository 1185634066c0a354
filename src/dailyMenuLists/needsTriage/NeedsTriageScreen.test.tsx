import { screen } from '@testing-library/react-native';
import { findSample } from '#/testing/findSample';
import { inDailyMenu } from '#/testing/inDailyMenu';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { askService, changeAnswers, enlargePages } from '#/testing/service';
import { NeedsTriageScreen } from './NeedsTriageScreen';

const way = () => {};
const list = inDailyMenu(
  <NeedsTriageScreen onShowWorkOrder={way} onShowTriage={way} onShowCancel={way} onShowEdit={way} />,
);

/** The requester wants Theo to do this work. */
const {
  id: workOrderId,
  title,
  requestedTeamMember: theo,
} = findSample('Backflow valve is due for its test');

async function assignToTheo() {
  const { assignWorkOrderToTeamMember } = await askService(
    'manager',
    `mutation($input: AssignWorkOrderToTeamMemberInput!) {
      assignWorkOrderToTeamMember(input: $input) { workOrder { teamMemberAssignments { id } } }
    }`,
    { input: { workOrderId, assignedUserId: theo!.id } },
  );
  return assignWorkOrderToTeamMember.workOrder.teamMemberAssignments[0].id;
}

const giveUp = (assignmentId: string) =>
  askService(
    'technician',
    `mutation($input: MarkWorkOrderTeamMemberAssignmentAsUnresolvedInput!) {
      markWorkOrderTeamMemberAssignmentAsUnresolved(input: $input) { assignment { id } }
    }`,
    { input: { assignmentId, notes: 'The valve is stuck.' } },
  );

test.each<[string, () => unknown, boolean]>([
  ['names the staff member whom the requester wants', () => {}, true],
  [
    'names them even if the service leaves out the assignments',
    () => changeAnswers('"teamMemberAssignments":[]', '"teamMemberAssignments":null'),
    true,
  ],
  [
    'names them even if it’s unknown whether they have left',
    () => changeAnswers('"isActive":true', '"isActive":null'),
    true,
  ],
  ['proposes nobody who has left', () => changeAnswers('"isActive":true', '"isActive":false'), false],
  ['proposes nobody who has already given up', async () => giveUp(await assignToTheo()), false],
])('the card %s', async (_, happen, isProposed) => {
  await happen();
  // The work order is the last in the list.
  enlargePages(2);
  await renderSignedIn('manager', list);
  await screen.findByText(title);
  expect(screen.queryAllByText('Assign to Theo Park').length).toBe(isProposed ? 1 : 0);
});
