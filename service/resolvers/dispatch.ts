import { GraphQLError } from 'graphql';
import { startActivity } from '../data/activities';
import { startDispatch } from '../data/dispatch';
import { addFeedEntry } from '../data/feedEntries';
import { createTimeline } from '../data/timelines';
import { getName } from '../data/users';
import type { Resolvers } from '../schema.generated';
import { findVendor, takesWork } from './vendorMatches';
import { findChangeable } from './workOrderChanges';

export const dispatchResolvers: Resolvers = {
  Mutation: {
    createCyovDispatch(_, { input }, context) {
      const workOrder = findChangeable(input.workOrderId, 'CHOOSE_VENDOR', context);
      const vendor = findVendor(input.selectedVendorId, context);
      if (!vendor || !takesWork(vendor)) throw new GraphQLError("This vendor can't take this work order.");

      const vendorDispatch = startDispatch(vendor);
      // A vendor that had the work order but hasn't answered loses it.
      Object.assign(workOrder, { vendorDispatch, isCyov: true, status: 'OPEN', vendor: null });
      workOrder.cyovDispatchCount += 1;
      if (input.expectedServiceTimeline) {
        workOrder.expectedServiceTimeline = createTimeline(
          input.expectedServiceTimeline,
          vendorDispatch.startedAt,
        );
        workOrder.firstVisitSchedulingNotes = input.firstVisitSchedulingNotes ?? null;
      }
      startActivity(context.records, workOrder, 'DISPATCH');
      addFeedEntry(context.records, workOrder, 'VENDOR_DISPATCH_STARTED', {
        user: context.user,
        defaultMessage: `${getName(context.user)} sent the work order to ${vendor.name}.`,
      });
      return { vendorDispatch };
    },
  },
};
