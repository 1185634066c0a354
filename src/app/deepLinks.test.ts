import { getLinkedPath, getLinkedRoute, getPathFromUrl } from './deepLinks';

const workOrder = { clientId: 'c1', workOrderId: 'w9' };

test.each([
  ['/c1/work-orders/w9', { name: 'WorkOrderStack', params: workOrder }],
  ['/c1/work-orders/w9#notes', { name: 'WorkOrderStack', params: workOrder }],
  ['/c1/work-orders/w9?verifiedVendorSubmitted=1', { name: 'WorkOrderStack', params: workOrder }],
  ['/c1/work-orders/w9?verifiedVendorSubmitted=1&a=/quotes', { name: 'WorkOrderStack', params: workOrder }],
  ['/c1/work-orders/w9/notes', { name: 'WorkOrderStack', params: workOrder }],
  [
    '/c1/work-orders/w9/quotes/q3',
    { name: 'WorkOrderStack', params: { ...workOrder, screen: 'Quotes', params: workOrder } },
  ],
  ['/c1/work-orders/new', { name: 'NewRequest', params: { clientId: 'c1' } }],
  // An encoded "=", as at the end of most ids.
  ['/c1/work-orders/w9%3D', { name: 'WorkOrderStack', params: { clientId: 'c1', workOrderId: 'w9=' } }],
  ['/c1/settings', undefined],
])('%s', (path, route) => {
  expect(getLinkedRoute(getPathFromUrl(path))).toEqual(route);
});

test("only links to the service's own addresses are accepted", () => {
  expect(getLinkedPath('https://app.tavo.example/c1/work-orders/w9')).toBe('/c1/work-orders/w9');
  expect(getLinkedPath('https://app.tavo.example.evil.example/c1/work-orders/w9')).toBeUndefined();
  expect(getLinkedPath('tavofm://c1/work-orders/w9')).toBeUndefined();
});
