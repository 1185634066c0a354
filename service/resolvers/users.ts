import type { Resolvers } from '../context';

export const userResolvers: Resolvers = {
  Query: {
    me: (_, __, { user }) => user,
    realMe: (_, __, { realUser }) => realUser,
  },
  Mutation: {
    updateDevice(_, { device, deviceToken }, { records, user }) {
      records.devices = records.devices.filter((entry) => entry.deviceToken !== deviceToken);
      records.devices.push({ userId: user.id, device, deviceToken });
      return { ok: true };
    },
  },
};
