import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { failedFieldsKey } from './AnswerCache';
import { getNodesFromConnection, getUniqueEdges } from './connections';
import { wasRead } from './failedFields';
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

const order = { can: true, vendor: { profile: null }, sets: [{ total: '5' }, null] };

test.each([
  ['a needed field', ['order', 'can'], false],
  ['a needed field in a list', ['order', 'sets', 0, 'total'], false],
  ['only another field in this list', ['order', 'sets', 0, 'code'], true],
  ['another field that makes its whole list entry null', ['order', 'sets', 1, 'code'], false],
  ['another field that makes only unneeded fields null', ['order', 'vendor', 'profile', 'can'], true],
  ['an unknown field', undefined, false],
])('if %s fails (path: %j), the needed fields count as current: %s', (_, path, isReliable) => {
  const data = { order, user: null };
  const error = new CombinedGraphQLErrors({ data, errors: [{ message: '', path }] });
  expect(wasRead({ data, error }, ['order.can', 'order.sets.total'])).toBe(isReliable);
});

test('fields don’t count as current if they come from the cache, or if the request has failed', () => {
  const errors = [{ message: '', path: ['order', 'id'] }];
  const error = new CombinedGraphQLErrors({
    data: { order },
    errors,
    extensions: { [failedFieldsKey]: ['order'] },
  });
  expect(wasRead({ data: { order }, error }, ['order.can'])).toBe(false);
  expect(wasRead({ data: { order }, error: new Error('Lost') }, ['order.can'])).toBe(false);
  expect(wasRead({ data: { order } }, ['order.can'])).toBe(true);
});
