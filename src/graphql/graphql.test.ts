import { getNodesFromConnection, getUniqueEdges } from './connections';
import { fromGlobalId } from './globalIds';
import { getReportableVariables } from './reportableVariables';

const workOrderId = btoa('WorkOrder:123');

test('null and repeated records are left out of a list', () => {
  const [a, b] = [{ id: 'a' }, { id: 'b' }];
  expect(getNodesFromConnection({ edges: [{ node: a }, null, { node: null }, { node: b }] })).toEqual([a, b]);
  expect(getNodesFromConnection(undefined)).toBeUndefined();
  expect(getUniqueEdges([{ node: a }, null, { node: b }, { node: { id: 'a' } }])).toEqual([
    { node: a },
    { node: b },
  ]);
});

test('fromGlobalId returns the record’s number, or undefined for an empty id', () => {
  expect(fromGlobalId(workOrderId)).toBe(123);
  expect(fromGlobalId('')).toBeUndefined();
});

test('crash reports contain ids and enum values, but no text that a user has entered', () => {
  const variables = {
    id: workOrderId,
    first: 20,
    statusIn: ['PENDING'],
    input: { doorCode: '4711#', phone: '+12125550101', newPassword: 'secret', note: null },
  };
  expect(getReportableVariables(variables)).toEqual({
    id: workOrderId,
    first: 20,
    statusIn: ['PENDING'],
    input: { doorCode: '[text]', phone: '[text]', note: null },
  });
});
