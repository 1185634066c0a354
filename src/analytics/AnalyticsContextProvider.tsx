import { createContext, type ReactNode, useContext } from 'react';

export type AnalyticsContext = Record<string, unknown>;

const Context = createContext<AnalyticsContext>({});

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

/** Adds values to every analytics event from the components below. */
export function AnalyticsContextProvider({
  value,
  children,
}: {
  value: AnalyticsContext;
  children: ReactNode;
}) {
  const enclosing = useContext(Context);
  return <Context.Provider value={{ ...standingIds, ...enclosing, ...value }}>{children}</Context.Provider>;
}

export const useAnalyticsContext = () => ({ context: useContext(Context) });
