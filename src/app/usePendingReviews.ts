import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getNodesFromConnection } from '#/graphql/connections';
import { ReviewRequestStatus, VisitReviewRequestStatus } from '#/graphql/schema.generated';
import {
  useFacility_Navigation_GetReviewRequestsQuery,
  useFacility_Navigation_GetVisitReviewRequestsQuery,
} from '#/workOrders/details/reviewRequests.generated';
import { useLinking } from './LinkingProvider';

/**
 * Opens the user's pending reviews, unless a link opened the app. Call this on the screen above which they should open.
 * If the user has already left it, the reviews wait until the user is back.
 */
export function usePendingReviews({ onShowReviews }: { onShowReviews(): void }) {
  const isFocused = useIsFocused();
  const { isInitialURLLoaded, initialURL } = useLinking();
  const reviews = useFacility_Navigation_GetReviewRequestsQuery({
    variables: { orderBy: '-remind_at', statusIn: [ReviewRequestStatus.Pending], isDueForReminder: true },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });
  const visitReviews = useFacility_Navigation_GetVisitReviewRequestsQuery({
    variables: {
      statusIn: [VisitReviewRequestStatus.Pending],
      orderBy: 'appointmentEndsAt,appointmentEndedAt',
    },
    fetchPolicy: 'cache-first',
  });
  const isPending = Boolean(
    getNodesFromConnection(reviews.data?.reviewRequests)?.length ||
      getNodesFromConnection(visitReviews.data?.visitReviewRequests)?.length,
  );
  const isDue = isPending && isInitialURLLoaded && !initialURL;
  const [areShown, setShown] = useState(false);

  useEffect(() => {
    if (!isDue) return setShown(false);
    if (!isFocused || areShown) return;
    setShown(true);
    onShowReviews();
  }, [isDue, isFocused, areShown]);
}
