import type { OperationVariables } from '@apollo/client';
import { useState } from 'react';
import type { PagedConnection } from './connections';
import { isConfirmed } from './failedFields';

type Result = { data?: unknown; error?: unknown; loading: boolean; variables: OperationVariables };

/**
 * Returns true if the app knows what is in a list. If the cached list is empty, somebody may have added an entry in the
 * meantime, so the app knows it only after a response. The query needs `fetchPolicy: 'cache-and-network'`.
 */
export function useIsKnown(result: Result, field: string): boolean {
  // The variables for which the service has returned the list.
  const [confirmed, setConfirmed] = useState<string>();
  const variables = JSON.stringify(result.variables);
  if (confirmed !== variables && isConfirmed(result, field)) setConfirmed(variables);

  const list = (result.data as Record<string, PagedConnection | null> | undefined)?.[field];
  return Boolean(list?.edges.length) || confirmed === variables;
}
