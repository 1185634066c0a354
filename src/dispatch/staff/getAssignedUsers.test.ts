import { getAssignedUsers, getResponsibleUsers } from './getAssignedUsers';

const assignments = [
  ['Ada', 'REASSIGNED'],
  ['Sam', 'UNRESOLVED'],
  ['Kim', 'SENT_TO_VENDOR'],
  ['Lee', 'COMPLETED'],
  ['Ada', null],
].map(([id, outcome]) => ({ outcome: outcome!, assignedUser: { id: id! } }));

const getIds = (users: { id: string }[]) => users.map(({ id }) => id);

test('users who have passed on the work don’t count, unless it came back to them', () => {
  expect(getIds(getAssignedUsers(assignments))).toEqual(['Ada']);
  expect(getIds(getResponsibleUsers(assignments))).toEqual(['Lee', 'Ada']);
});
