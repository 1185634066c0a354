import type { OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';
import { createContext, type ReactNode, useContext } from 'react';

const Context = createContext(false);

/** Queries that begin inside show nothing before the service has answered: what the cache holds broke the screen. */
export const BypassCache = ({ children }: { children: ReactNode }) => (
  <Context.Provider value={true}>{children}</Context.Provider>
);

type Options<Data, Variables extends OperationVariables> = useQuery.Options<Data, Variables> | undefined;

/** The options of a query, with the cache left out where it can't be trusted. */
export function useStartingOptions<Data, Variables extends OperationVariables>(
  options: Options<Data, Variables>,
): Options<Data, Variables> {
  const startsAnew = useContext(Context);
  if (!startsAnew || options?.fetchPolicy === 'no-cache') return options;
  return { ...options, fetchPolicy: 'network-only' } as Options<Data, Variables>;
}
