import { ListSection } from '#/components/ListSection';
import { getNodesFromConnection } from '#/graphql/connections';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { ActivityFeedEntryStrings } from '#/strings/ActivityFeedEntryStrings';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import type { WorkOrder_ClientInvoiceFragment } from '#/workOrders/details/workOrderFragments.generated';
import { ActivityFeedEntryItem } from './ActivityFeedEntryItem';
import { useFacility_ActivityFeedScreen_GetActivityFeedEntriesQuery } from './ActivityFeedScreen.generated';
import type { FeedContext } from './entryKinds';
import { NoActivity } from './NoActivity';
import { useShowInvoice } from './useShowInvoice';

const shownCount = 3;

type Props = {
  workOrder: FeedContext['workOrder'] & { id: string };
  quotes: readonly QuoteFragmentFragment[];
  clientInvoices: readonly WorkOrder_ClientInvoiceFragment[];
  onSelectQuote(quote: QuoteFragmentFragment): void;
  /** Opens the screen with the whole feed. */
  onViewMore(): void;
};

/** The latest events of a work order. */
export function ActivityFeedSection({ workOrder, quotes, clientInvoices, onSelectQuote, onViewMore }: Props) {
  const result = useFacility_ActivityFeedScreen_GetActivityFeedEntriesQuery({
    variables: { workOrderId: workOrder.id, first: shownCount },
  });
  useQueryResultToRefresh(result);
  const showInvoice = useShowInvoice();

  const feed = result.data?.activityFeed;
  const entries = getNodesFromConnection(feed) ?? [];

  return (
    <ListSection
      title={ActivityFeedEntryStrings.title}
      result={{ ...result, data: feed }}
      showViewAllButton={feed?.pageInfo.hasNextPage || entries.length > shownCount}
      onPressViewAll={onViewMore}
    >
      {entries.length === 0 && <NoActivity />}
      {entries.slice(0, shownCount).map((entry) => (
        <ActivityFeedEntryItem
          key={entry.id}
          feedEntry={entry}
          workOrder={workOrder}
          quotes={quotes}
          invoices={clientInvoices}
          onQuoteSelected={onSelectQuote}
          onInvoiceSelected={showInvoice}
        />
      ))}
    </ListSection>
  );
}
