import type { OperationVariables } from '@apollo/client';
import { useState } from 'react';
import { wasRead } from './failedFields';

type Result = { data?: unknown; error?: unknown; loading: boolean; variables: OperationVariables };

/**
 * Returns true if the app knows what is in a list. If the cached list is empty, somebody may have added an entry in the
 * meantime, so the app knows it only after a response. The query needs `fetchPolicy: 'cache-and-network'`.
 */
export function useIsKnown(result: Result, field: string, isEmpty: boolean): boolean {
  // The variables for which the service has returned the list. A failed refetch changes nothing about that.
  const [confirmed, setConfirmed] = useState<string>();
  const variables = JSON.stringify(result.variables);
  if (confirmed !== variables && !result.loading && wasRead(result, [field])) setConfirmed(variables);
  return !isEmpty || confirmed === variables;
}
