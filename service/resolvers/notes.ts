import { getNow } from '../clock';
import { sort, toConnection } from '../connections';
import { addFeedEntry } from '../data/feedEntries';
import type { Note } from '../data/notes';
import { getName } from '../data/users';
import { createId } from '../globalId';
import type { Resolvers } from '../schema.generated';
import { findWorkOrder } from './workOrders';

const sortKeys = { createdAt: ({ createdAt }: Note) => createdAt };

export const noteResolvers: Resolvers = {
  Query: {
    workOrderNotes(_, { workOrderId, orderBy, ...page }, context) {
      const notes = findWorkOrder(workOrderId, context)?.notes;
      return notes ? toConnection(sort(notes, orderBy, sortKeys), page) : null;
    },
  },
  WorkOrderNode: {
    noteCount: ({ notes }) => notes.length,
  },
  Mutation: {
    createWorkOrderNote(_, { input }, context) {
      const workOrder = findWorkOrder(input.workOrderId, context);
      if (!workOrder) return null;
      const note: Note = {
        id: createId('WorkOrderNote'),
        createdAt: getNow(),
        createdBy: context.user,
        sourceUserType: 'CLIENT',
        message: input.message,
        workOrder,
      };
      workOrder.notes.unshift(note);
      // Only questions about parts appear in the activity feed too.
      if (input.inquiryType === 'PART_UPDATES') {
        addFeedEntry(context.records, workOrder, 'PARTS_UPDATE_REQUESTED', {
          user: context.user,
          defaultMessage: `${getName(context.user)} asked for news of the parts.`,
        });
      }
      return { note };
    },
  },
};
