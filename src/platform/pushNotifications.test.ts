import { NativeModulesProxy } from 'expo-modules-core';
import type { NotificationRequest } from 'expo-notifications';
import { getData, pushNotifications } from './pushNotifications';

const url = '/c1/work-orders/w9';

test.each([
  ['iOS', { data: null }, { type: 'push', payload: { aps: { alert: 'New quote' }, url } }],
  ['Android', { data: { url } }, { type: 'push', remoteMessage: {} }],
])('finds the data that the service sent to %s', (_, content, trigger) => {
  const request = { identifier: '1', content, trigger } as unknown as NotificationRequest;
  expect(getData(request)).toMatchObject({ url });
});

test.each([
  ['fails', () => Promise.reject(new Error('No connection'))],
  ['gets no response', () => new Promise(() => {})],
])('if the registration of the phone %s, the next attempt can succeed', async (_, register) => {
  jest
    .spyOn(NativeModulesProxy.ExpoPushTokenManager!, 'getDevicePushTokenAsync')
    .mockImplementationOnce(register)
    .mockResolvedValue('device-1');
  pushNotifications.getDeviceToken().catch(() => {});
  await new Promise(setImmediate);
  expect(await pushNotifications.getDeviceToken()).toBe('device-1');
});
