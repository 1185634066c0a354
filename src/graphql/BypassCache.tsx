import type { OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';
import { createContext, type ReactNode, useContext } from 'react';

const Context = createContext(false);

/**
 * Its children ignore the cache and wait for the service's response, because the cached data has made the screen crash.
 */
export const BypassCache = ({ children }: { children: ReactNode }) => (
  <Context.Provider value={true}>{children}</Context.Provider>
);

type Options<Data, Variables extends OperationVariables> = useQuery.Options<Data, Variables> | undefined;

/** Returns the options of a query. Inside `BypassCache`, they make it ignore cached data. */
export function useStartingOptions<Data, Variables extends OperationVariables>(
  options: Options<Data, Variables>,
): Options<Data, Variables> {
  const bypassesCache = useContext(Context);
  if (!bypassesCache || options?.fetchPolicy === 'no-cache') return options;
  return { ...options, fetchPolicy: 'network-only' } as Options<Data, Variables>;
}
