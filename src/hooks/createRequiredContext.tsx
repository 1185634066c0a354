import { createContext, type ReactNode, useContext } from 'react';

/** Creates a context whose hook throws an error with `message` if there is no provider. */
export function createRequiredContext<Value>(message: string) {
  const Context = createContext<Value | undefined>(undefined);

  function Provider({ value, children }: { value: Value | undefined; children: ReactNode }) {
    return <Context.Provider value={value}>{children}</Context.Provider>;
  }

  function useRequiredContext(): Value {
    const value = useContext(Context);
    if (value === undefined) throw new Error(message);
    return value;
  }

  return [Provider, useRequiredContext] as const;
}
