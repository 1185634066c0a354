import { FeatureFlag } from '#/analytics/FeatureFlag';
import {
  type ChannelSettings,
  canChange,
  getActiveCount,
  getNotificationTitle,
  groupPreferences,
  isOn,
} from './notificationGroups';

const toPreferences = (...names: string[]) => names.map((notificationName, id) => ({ id, notificationName }));

test('preferences come in the order of the screen, each kind once, without empty groups', () => {
  const groups = groupPreferences(
    toPreferences(
      'DeviceAlertNotification',
      'WorkOrderScheduledNotification',
      'PostSourcingPartsUpdatedNotification',
      'WorkOrderTriageNotification',
      'WorkOrderScheduledNotification',
      'InvitedVendorAcceptedNotification',
    ),
    [],
  );
  expect(groups.map(({ title, preferences }) => [title, preferences.map(({ id }) => id)])).toEqual([
    ['General Work Order Alerts', [3, 1]],
    ['Equipment Alerts', [0]],
  ]);
});

test('the work of invited vendors counts only where it can be given to them', () => {
  const preferences = toPreferences('UploadInvitedVendorInvoiceNotification');
  expect(groupPreferences(preferences, [])).toEqual([]);
  expect(groupPreferences(preferences, [FeatureFlag.OstrelMobileDispatchToInvitedVendor])).toHaveLength(1);
});

test('a channel is on when the service offers it, whether or not the user may change it', () => {
  const off: ChannelSettings = {
    email: null,
    push: true,
    sms: false,
    emailImplemented: true,
    pushImplemented: false,
    smsImplemented: true,
    emailConfigurable: true,
    pushConfigurable: true,
    smsConfigurable: false,
  };
  expect([isOn(off, 'email'), canChange(off, 'email')]).toEqual([false, true]);
  expect([isOn(off, 'push'), canChange(off, 'push')]).toEqual([false, false]);
  expect(getActiveCount([off, { ...off, sms: true }, { ...off, email: true }])).toBe(2);
});

test.each([
  ['DeviceAlertNotification', 'Sensor Alarm Triggered'],
  ['WorkOrderPaidNotification', 'Work Order Paid'],
])('%s is called "%s"', (name, title) => expect(getNotificationTitle(name)).toBe(title));
