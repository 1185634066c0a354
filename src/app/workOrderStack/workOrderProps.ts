import { createContext, useContext } from 'react';
import type { Facility_WorkOrderNavigationStack_GetWorkOrderQuery } from './WorkOrderStack.generated';

export type WorkOrderStackProps = {
  workOrderId: string;
  /** Whether the work order was just submitted with a verified vendor. */
  verifiedVendorSubmitted?: boolean;
  /** Opens another work order on top of this one. */
  onShowWorkOrder(workOrderId: string): void;
};

type WorkOrderProps = WorkOrderStackProps & {
  workOrder: Facility_WorkOrderNavigationStack_GetWorkOrderQuery['workOrder'] | undefined;
};

const Context = createContext<WorkOrderProps | null>(null);

export const WorkOrderPropsProvider = Context.Provider;

/** What the opened work order's stack was given, for its routes. */
export function useProps(): WorkOrderProps {
  const props = useContext(Context);
  if (!props) throw new Error('Props context provider is not mounted.');
  return props;
}
