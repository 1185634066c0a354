import { GraphQLError } from 'graphql';
import type { User } from '../data/users';
import type { Resolvers } from '../schema.generated';
import { ValidationError } from '../ValidationError';

const shortestPassword = 8;

function checkOwn(userId: string, user: User) {
  if (userId !== user.id) throw new GraphQLError('You can only change your own profile.');
}

export const userResolvers: Resolvers = {
  Query: {
    me: (_, __, { user }) => user,
    realMe: (_, __, { realUser }) => realUser,
  },
  Mutation: {
    updateUserProfile(_, { input }, { user, records }) {
      checkOwn(input.userId, user);
      const { email, phone } = input;
      if (!/^\S+@\S+$/.test(email)) {
        throw new ValidationError({ email: 'Enter a valid email address.' });
      }
      if (records.users.some((other) => other !== user && other.email === email)) {
        throw new ValidationError({ email: 'This email address belongs to another user.' });
      }
      if (phone && !/^\+\d{8,15}(,\d+)*$/.test(phone)) {
        throw new ValidationError({ phone: 'Enter a valid phone number.' });
      }
      user.firstName = input.firstName ?? user.firstName;
      user.lastName = input.lastName ?? user.lastName;
      user.email = email;
      user.profile.phone = phone;
      user.profile.confirmationRequired = false;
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
  },
};
