import { createContext, type ReactNode, useContext } from 'react';

type AnalyticsContext = Record<string, unknown>;

type Value = { context: AnalyticsContext; isLoading: boolean };

const Context = createContext<Value>({ context: {}, isLoading: false });

const standingIds = {
  userId: null,
  attributedUserId: null,
  clientId: null,
  vendorId: null,
  facilityId: null,
  serviceCategory: null,
  equipmentId: null,
  maintenancePlanId: null,
  workOrderId: null,
};

type Props = {
  value: AnalyticsContext;
  /** Whether the values are still loading. Until they are there, the screens below aren't reported to analytics. */
  isLoading?: boolean;
  children: ReactNode;
};

/** Adds values to every analytics event from the components below. */
export function AnalyticsContextProvider({ value, isLoading = false, children }: Props) {
  const enclosing = useContext(Context);
  return (
    <Context.Provider
      value={{
        context: { ...standingIds, ...enclosing.context, ...value },
        isLoading: enclosing.isLoading || isLoading,
      }}
    >
      {children}
    </Context.Provider>
  );
}

export const useAnalyticsContext = () => useContext(Context);
