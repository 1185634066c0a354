import { ClientWorkOrderStatus } from '#/graphql/schema.generated';
import { type DispatchState, isDispatchedSince } from './recipients';

const { AssignedToTeamMember, Created, Triage } = ClientWorkOrderStatus;

const inTriage: DispatchState = { clientStatus: Triage, vendorDispatch: null, internalRequest: null };
const withStaff = { ...inTriage, clientStatus: AssignedToTeamMember, internalRequest: { id: 'r1' } };

test.each([
  ['staff have given the work back', false, withStaff, inTriage],
  [
    'staff have given the work back, and the service keeps their request',
    false,
    withStaff,
    { clientStatus: Triage },
  ],
  ['a colleague has asked other staff', true, withStaff, { internalRequest: { id: 'r2' } }],
  ['a colleague has asked a vendor', true, inTriage, { vendorDispatch: { id: 'd1' } }],
  ['a colleague has left the choice of the vendor to the service', true, inTriage, { clientStatus: Created }],
  ['a colleague has cancelled the work order', true, inTriage, { clientStatus: null }],
])('if %s, the work order counts as submitted or cancelled: %s', (_, isDispatched, former, changes) => {
  expect(isDispatchedSince(former, { ...former, ...changes })).toBe(isDispatched);
});
