import { toConnection } from '../connections';
import { isAsWanted, isMember } from '../filters';
import { canInOrganization } from '../permissions';
import type { Resolvers } from '../schema.generated';

export const internalRequestResolvers: Resolvers = {
  Query: {
    internalRequests(_, filters, { records, user }) {
      const wanted = records.internalRequests.filter(
        ({ workOrder, tasks, isDismissed }) =>
          isMember(user, workOrder.facility.clientOrganization) &&
          isAsWanted(
            filters.hasIncompleteTasks,
            tasks.some(({ checked }) => !checked),
          ) &&
          !(filters.excludeDismissed && isDismissed),
      );
      return toConnection(wanted, filters);
    },
  },
  WorkOrderNode: {
    internalRequest: (workOrder, _, { records }) =>
      records.internalRequests.find((request) => request.workOrder === workOrder) ?? null,
    teamMemberAssignments: ({ staffAssignments }) => staffAssignments,
  },
  InternalRequestNode: {
    taskListAttachments: () => [],
    taskListUrls: () => [],
    permissions: () => ({ complete: true, reassign: true }),
  },
  WorkOrderTeamMemberAssignmentNode: {
    photos: ({ id, photos }, _, { origin = '' }) =>
      photos.map((url, index) => ({
        id: `${id}:${index}`,
        photo: { key: url, url: url.startsWith('/') ? origin + url : url },
      })),
    can: ({ assignedUser, resolvedAt, workOrder }, { perform }, { user }) =>
      !resolvedAt &&
      (perform === 'COMPLETE'
        ? assignedUser === user
        : canInOrganization(user, workOrder.facility.clientOrganization, 'CLIENT_INTERNAL_ASSIGNMENT')),
  },
  Mutation: {
    checkUncheckWorkOrderTask(_, { input }, { records, user }) {
      const request = records.internalRequests.find(({ id }) => id === input.internalRequestId);
      const task = request?.tasks.find(({ id }) => id === input.taskListItemId);
      const isAssigned = request?.workOrder.staffAssignments.some(
        ({ assignedUser }) => assignedUser === user,
      );
      if (!task || !isAssigned || request?.outcome) return null;
      task.checked = input.checked;
      return { taskListItem: task };
    },
  },
};
