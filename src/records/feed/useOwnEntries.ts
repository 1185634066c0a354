import { getNodesFromConnection } from '#/graphql/connections';
import type { ActivityFeedEntryEntryType } from '#/graphql/schema.generated';
import type { Ask } from '#/screen/changeRequests';
import { useIsOwn } from '#/screen/useIsOwn';
import { Facility_ActivityFeedScreen_GetActivityFeedEntriesDocument as GetEntries } from './ActivityFeedScreen.generated';

/**
 * What this user has done to a work order since then, by its activity feed: for changes that leave no other trace of
 * who made them.
 */
export function useOwnEntries() {
  const isOwn = useIsOwn();
  return async (ask: Ask, workOrderId: string, entryType: `${ActivityFeedEntryEntryType}`, since: Date) => {
    const { activityFeed } = await ask(GetEntries, { workOrderId, first: 50 }, [
      'activityFeed.edges.node.entryType',
      'activityFeed.edges.node.parameters',
      'activityFeed.edges.node.triggeredBy.id',
      'activityFeed.edges.node.createdAt',
    ]);
    return (getNodesFromConnection(activityFeed) ?? []).filter(
      (entry) => entry.entryType === entryType && isOwn(entry.triggeredBy, entry.createdAt, since),
    );
  };
}
