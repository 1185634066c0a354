import type { Resolvers } from '../schema.generated';
import { findFacility } from './organizations';

/** Features that are on for every organization. */
const organizationFlags = [
  'CONFIRM_CONTACT_INFO',
  'CLIENT_REQUEST_MP_QUOTE',
  'OSTREL_MOBILE_DISPATCH_TO_INVITED_VENDOR',
];

/** Code of the only facility that may already send work to vendors that are only invited. */
const invitingFacility = 'OLD';

export const featureFlagResolvers: Resolvers = {
  Query: {
    featureFlags(_, { organizationId, facilityId }, context) {
      if (organizationId) return organizationFlags;
      const facility = facilityId && findFacility(facilityId, context);
      return facility && facility.code === invitingFacility
        ? ['OSTREL_MOBILE_DISPATCH_TO_INVITED_VENDOR']
        : [];
    },
  },
};
