import { useEffect } from 'react';
import { getNodesFromConnection } from '#/graphql/connections';
import { ReviewRequestStatus, VisitReviewRequestStatus } from '#/graphql/schema.generated';
import { useLinking } from './LinkingProvider';
import {
  useFacility_Navigation_GetReviewRequestsQuery,
  useFacility_Navigation_GetVisitReviewRequestsQuery,
} from './usePendingReviews.generated';

/** Shows the reviews that wait for the user, unless a link opened the app. */
export function usePendingReviews({ onShowReviews }: { onShowReviews(): void }) {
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

  useEffect(() => {
    console.debug('Checking if initial URL is loaded');
    if (!isInitialURLLoaded) return;
    console.debug('initial URL loaded');
    if (!isPending || initialURL) return;
    console.debug('Navigating to review');
    onShowReviews();
  }, [isPending, isInitialURLLoaded, initialURL]);
}
