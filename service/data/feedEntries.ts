import { getNow } from '../clock';
import { createId } from '../globalId';
import type { ActivityFeedEntryEntryType } from '../schema.generated';
import type { User } from './users';
import type { WorkOrder } from './workOrders';

/** What the app is told beside the sentence, by names such as `assignee_first_name`. */
type Parameters = Record<string, unknown>;

/** One thing that happened to a work order. */
export type FeedEntry = {
  id: string;
  workOrder: WorkOrder;
  entryType: ActivityFeedEntryEntryType;
  createdAt: string;
  triggeredBy: User | null;
  parameters: Parameters;
  defaultMessage: string;
};

type Happening = {
  /** Who did it; null for the service itself. */
  user: User | null;
  parameters?: Parameters;
  /** The whole of it as one sentence. */
  defaultMessage: string;
};

/** Tells in the work order's activity feed what has just happened to it. */
export function addFeedEntry(
  records: { feedEntries: FeedEntry[] },
  workOrder: WorkOrder,
  entryType: ActivityFeedEntryEntryType,
  { user, parameters = {}, defaultMessage }: Happening,
) {
  records.feedEntries.unshift({
    id: createId('ActivityFeedEntry'),
    workOrder,
    entryType,
    createdAt: getNow(),
    triggeredBy: user,
    parameters,
    defaultMessage,
  });
}
