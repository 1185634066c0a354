import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import type { RefetchableQuery } from './refetchActive';
import { retryQuery } from './unanswered';

/** Retries a query that got no response, while the caller's screen is focused. Outside of screens, always retries it. */
export function useRetriedQuery(query: RefetchableQuery<unknown>, isSkipped: boolean): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!isSkipped) return retryQuery(query, () => navigation?.isFocused() ?? true);
  }, [query, isSkipped]);
}
