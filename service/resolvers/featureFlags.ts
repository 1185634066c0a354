import type { Resolvers } from '../schema.generated';

/** Which features are on. Those of an organization are the same for all of them. */
const organizationFlags = [
  'CONFIRM_CONTACT_INFO',
  'CLIENT_REQUEST_MP_QUOTE',
  'OSTREL_MOBILE_DISPATCH_TO_INVITED_VENDOR',
];

export const featureFlagResolvers: Resolvers = {
  Query: {
    featureFlags: (_, { organizationId }) => (organizationId ? organizationFlags : []),
  },
};
