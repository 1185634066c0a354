import { GraphQLError } from 'graphql';
import type { NotificationPreference } from '../data/notifications';
import type { Resolvers } from '../schema.generated';

type Channel = 'email' | 'push' | 'sms';

const isOn = (channel: Channel) => (preference: NotificationPreference) =>
  preference[channel] ? preference[channel] !== 'off' : null;

const isConfigurable = (channel: Channel) => (preference: NotificationPreference) =>
  preference[channel] === 'on' || preference[channel] === 'off';

const isImplemented = (channel: Channel) => (preference: NotificationPreference) =>
  preference[channel] !== undefined;

export const notificationResolvers: Resolvers = {
  Query: {
    userNotificationPreferences: (_, __, { user: { notificationPreferences } }) => ({
      totalCount: notificationPreferences.length,
      edges: notificationPreferences.map((node) => ({ node })),
    }),
  },
  Mutation: {
    updateDevice(_, { device, deviceToken }, { records, user }) {
      records.devices = records.devices.filter((entry) => entry.deviceToken !== deviceToken);
      records.devices.push({ userId: user.id, device, deviceToken });
      return { ok: true };
    },
    setUserNotificationPreference(_, { input: { channel, notificationName, enabled } }, { user }) {
      const preference = user.notificationPreferences.find(
        (entry) => entry.notificationName === notificationName,
      );
      const name = channel.toLowerCase() as Channel;
      if (!preference?.[name] || preference[name] === 'always') {
        throw new GraphQLError("You can't change this notification.");
      }
      preference[name] = enabled ? 'on' : 'off';
      return { userNotificationPreference: preference };
    },
  },
  UserNotificationPreferenceNode: {
    email: isOn('email'),
    push: isOn('push'),
    sms: isOn('sms'),
    emailConfigurable: isConfigurable('email'),
    pushConfigurable: isConfigurable('push'),
    smsConfigurable: isConfigurable('sms'),
    emailImplemented: isImplemented('email'),
    pushImplemented: isImplemented('push'),
    smsImplemented: isImplemented('sms'),
  },
};
