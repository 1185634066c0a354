import { GraphQLError } from 'graphql';
import type { Resolvers } from '../context';
import type { User } from '../data/users';
import { ValidationError } from '../ValidationError';

const shortestPassword = 8;

function checkOwn(userId: string, user: User) {
  if (userId !== user.id) throw new GraphQLError('You may only change your own profile.');
}

export const profileResolvers: Resolvers = {
  Query: {
    userNotificationPreferences: (_, __, { user: { notificationPreferences } }) => ({
      totalCount: notificationPreferences.length,
      edges: notificationPreferences.map((node) => ({ node })),
    }),
  },
  Mutation: {
    updateUserProfile(_, { input: { userId, phone, ...names } }, { user, records }) {
      checkOwn(userId, user);
      if (names.email !== undefined && !/^\S+@\S+$/.test(names.email)) {
        throw new ValidationError({ email: 'Enter a valid email address.' });
      }
      if (records.users.some((other) => other !== user && other.email === names.email)) {
        throw new ValidationError({ email: 'This email address belongs to another user.' });
      }
      if (phone && !/^\+\d{8,15}$/.test(phone)) {
        throw new ValidationError({ phone: 'Enter a valid phone number.' });
      }
      Object.assign(user, names);
      Object.assign(user.profile, phone !== undefined && { phone }, { confirmationRequired: false });
      return { user };
    },
    changePassword(_, { arguments: { userId, oldPassword, newPassword } }, { user }) {
      checkOwn(userId, user);
      if (oldPassword !== user.password) {
        throw new ValidationError({ old_password: 'Your old password was entered incorrectly.' });
      }
      if (newPassword.length < shortestPassword) {
        throw new ValidationError({
          new_password: `Your new password must have at least ${shortestPassword} characters.`,
        });
      }
      user.password = newPassword;
      return { ok: true };
    },
    setUserNotificationPreference(_, { input: { channel, notificationName, enabled } }, { user }) {
      const preference = user.notificationPreferences.find(
        (entry) => entry.notificationName === notificationName,
      );
      const name = channel.toLowerCase() as 'email' | 'push' | 'sms';
      if (!preference?.[name] || preference[name] === 'always') {
        throw new GraphQLError('This notification can not be changed.');
      }
      preference[name] = enabled ? 'on' : 'off';
      return { userNotificationPreference: preference };
    },
  },
  UserNotificationPreferenceNode: Object.fromEntries(
    (['email', 'push', 'sms'] as const).flatMap((channel) => [
      [channel, (preference) => preference[channel] && preference[channel] !== 'off'],
      [`${channel}Configurable`, (preference) => ['on', 'off'].includes(preference[channel])],
      [`${channel}Implemented`, (preference) => Boolean(preference[channel])],
    ]),
  ),
};
