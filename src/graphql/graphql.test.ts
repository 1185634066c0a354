import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { failedFieldsKey } from './AnswerCache';
import { getNodesFromConnection, getUniqueEdges } from './connections';
import { wasRead } from './failedFields';
import { fromGlobalId } from './globalIds';
import { getReportableVariables } from './reportableVariables';

const workOrderId = btoa('WorkOrder:123');

test('connections leave out gaps and repeats', () => {
  const [a, b] = [{ id: 'a' }, { id: 'b' }];
  expect(getNodesFromConnection({ edges: [{ node: a }, null, { node: null }, { node: b }] })).toEqual([a, b]);
  expect(getNodesFromConnection(undefined)).toBeUndefined();
  expect(getUniqueEdges([{ node: a }, null, { node: b }, { node: { id: 'a' } }])).toEqual([
    { node: a },
    { node: b },
  ]);
});

test('a global id gives its number', () => {
  expect(fromGlobalId(workOrderId)).toBe(123);
  expect(fromGlobalId('')).toBeUndefined();
});

test('crash reports carry what names records and states, nothing that people wrote', () => {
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
  ['a field that was asked for', ['order', 'can'], false],
  ['what is in it', ['order', 'sets', 0, 'total'], false],
  ['a field beside it', ['order', 'sets', 0, 'code'], true],
  ['what took it along', ['order', 'sets', 1, 'code'], false],
  ['what took along only fields beside it', ['order', 'vendor', 'profile', 'can'], true],
  ['nobody knows what', undefined, false],
])('where %s failed, an answer can be relied on: %#', (_, path, isReliable) => {
  const data = { order, user: null };
  const error = new CombinedGraphQLErrors({ data, errors: [{ message: '', path }] });
  expect(wasRead({ data, error }, ['order.can', 'order.sets.total'])).toBe(isReliable);
});

test('an answer in which the cache filled a gap can’t be relied on, nor one that never came', () => {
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
