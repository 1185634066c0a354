import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { retryUnanswered } from '#/api/retries';
import type { RefetchableQuery } from './refetchActive';
import { needsRetry } from './unanswered';

/** Retries the query until it gets a response. If the query belongs to a screen, only while the screen is focused. */
export function useRetriedQuery(query: RefetchableQuery<unknown>, isSkipped: boolean): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (isSkipped) return;
    return retryUnanswered({
      isUnanswered: () => (navigation?.isFocused() ?? true) && needsRetry(query),
      send: () => query.refetch(),
    });
  }, [query, isSkipped]);
}
