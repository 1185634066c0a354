import { getNow } from '../clock';
import { sort, toConnection } from '../connections';
import type { Context } from '../context';
import type { Attachment } from '../data/attachments';
import { createId } from '../globalId';
import type { Resolvers } from '../schema.generated';
import { getFileUrl } from '../storage';
import { findWorkOrder, getWorkOrdersOf } from './workOrders';

const sortKeys = { createdAt: ({ createdAt }: Attachment) => createdAt };

/**
 * Users can delete attachments from their own organization, but not those from the vendor or the service's
 * staff.
 */
const canDelete = ({ attachedBy }: Attachment, { user }: Context): boolean =>
  Boolean(
    attachedBy?.clientMemberships.some(({ client }) =>
      user.clientMemberships.some((membership) => membership.client === client),
    ),
  );

export const attachmentResolvers: Resolvers = {
  Query: {
    attachments(_, { attachedTo, orderBy, ...page }, context) {
      const workOrder = findWorkOrder(attachedTo, context);
      return workOrder ? toConnection(sort(workOrder.attachments, orderBy, sortKeys), page) : null;
    },
  },
  AttachmentNode: {
    url: ({ key }, _, { origin }) => getFileUrl(key, origin),
    can: (attachment, _, context) => canDelete(attachment, context),
  },
  Mutation: {
    addAttachment(_, { attachToId, file, fileContentType, label }, context) {
      const workOrder = findWorkOrder(attachToId, context);
      if (!workOrder) return { attachment: null };
      const attachment: Attachment = {
        id: createId('Attachment'),
        key: file,
        fileContentType,
        label: label ?? '',
        createdAt: getNow(),
        attachedBy: context.user,
      };
      workOrder.attachments.unshift(attachment);
      return { attachment };
    },
    deleteAttachment(_, { attachmentId }, context) {
      for (const { attachments } of getWorkOrdersOf(context)) {
        const index = attachments.findIndex(({ id }) => id === attachmentId);
        if (index < 0) continue;
        if (!canDelete(attachments[index]!, context)) break;
        attachments.splice(index, 1);
        return { ok: true };
      }
      return { ok: false };
    },
  },
};
