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

test("if the phone can't be registered, the next attempt can succeed", async () => {
  jest
    .spyOn(NativeModulesProxy.ExpoPushTokenManager!, 'getDevicePushTokenAsync')
    .mockRejectedValueOnce(new Error('No connection'))
    .mockResolvedValue('device-1');
  await expect(pushNotifications.getDeviceToken()).rejects.toThrow('No connection');
  expect(await pushNotifications.getDeviceToken()).toBe('device-1');
});
