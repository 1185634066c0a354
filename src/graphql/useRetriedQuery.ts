import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { retryUnanswered } from '#/api/retries';
import type { RefetchableQuery } from './refetchActive';
import { needsRetry } from './unanswered';

/** Retries the query until it gets a response. A screen's query is retried only while the screen is focused. */
export function useRetriedQuery(query: RefetchableQuery<unknown>, isSkipped: boolean): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (isSkipped) return;
    return retryUnanswered({
      isNeeded: () => needsRetry(query) && (navigation?.isFocused() ?? true),
      send: () => query.refetch(),
    });
  }, [query, isSkipped]);
}
