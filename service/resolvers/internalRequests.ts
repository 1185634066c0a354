import { toConnection } from '../connections';
import { isAsWanted, isMember } from '../filters';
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
    teamMemberAssignments: () => [],
  },
  InternalRequestNode: {
    taskListAttachments: () => [],
    taskListUrls: () => [],
    permissions: () => ({ complete: true, reassign: true }),
  },
};
