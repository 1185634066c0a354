import { EmptyState } from '#/components/feedback/EmptyState';
import { TaskChecklistWrite } from '#/components/icons/TaskChecklistWrite';
import { ActivityFeedEntryStrings } from '#/strings/ActivityFeedEntryStrings';

export const NoActivity = () => (
  <EmptyState icon={TaskChecklistWrite} title={ActivityFeedEntryStrings.emptyActivityFeed} />
);
