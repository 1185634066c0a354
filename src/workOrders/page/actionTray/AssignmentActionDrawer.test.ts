import { type AssignedWorkOrder, getAssignmentActions } from './AssignmentActionDrawer';

const actions = { onComplete() {}, onIncomplete() {}, onReassign() {}, onSubmit() {} };

const request = { preventativeMaintenance: null, deletedPreventativeMaintenanceTitle: null };
const ofDeletedSchedule = { ...request, deletedPreventativeMaintenanceTitle: 'Clean the hoods' };
const mine = [{ canCompleteAssignment: true }];

test.each<[string, Partial<AssignedWorkOrder>, string[]]>([
  ['of others', {}, []],
  [
    'mine, outside of internal requests',
    { teamMemberAssignments: mine },
    ['Finish Job', 'Cannot Complete Job'],
  ],
  [
    'mine, and I may hand it to a vendor',
    { teamMemberAssignments: mine, internalRequest: request, canSubmit: true },
    ['Complete Work Order', 'Cannot Complete Job', 'Reassign to different staff members', 'Submit to vendor'],
  ],
  [
    'mine, by a maintenance schedule that is gone',
    { teamMemberAssignments: mine, internalRequest: ofDeletedSchedule },
    ['Complete Work Order', 'Reassign to different staff members'],
  ],
  [
    'by a maintenance schedule, and I look after it',
    { internalRequest: ofDeletedSchedule, canReviewJob: true },
    ['Reassign to different staff members'],
  ],
])('the actions for an assignment: %s', (_, workOrder, labels) => {
  const plain = { canSubmit: false, canReviewJob: false, teamMemberAssignments: [], internalRequest: null };
  expect(getAssignmentActions({ ...plain, ...workOrder }, actions).map(({ label }) => label)).toEqual(labels);
});
