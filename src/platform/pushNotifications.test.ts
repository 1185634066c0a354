import type { NotificationRequest } from 'expo-notifications';
import { getData } from './pushNotifications';

const url = '/c1/work-orders/w9';

test.each([
  ['iOS', { data: null }, { type: 'push', payload: { aps: { alert: 'New quote' }, url } }],
  ['Android', { data: { url } }, { type: 'push', remoteMessage: {} }],
])('finds what the service sent along to %s', (_, content, trigger) => {
  const request = { identifier: '1', content, trigger } as unknown as NotificationRequest;
  expect(getData(request)).toMatchObject({ url });
});
