import { createRequiredContext } from '#/hooks/createRequiredContext';

export type WorkOrderStackProps = {
  workOrderId: string;
  /** Whether the work order was just submitted with a verified vendor. */
  verifiedVendorSubmitted?: boolean;
  /** The organization that it belongs to, where whoever opens it knows. */
  clientId?: string;
  /** Opens another work order on top of this one. */
  onShowWorkOrder(workOrderId: string): void;
};

/** What the opened work order's stack was given, for its routes. */
export const [WorkOrderPropsProvider, useWorkOrderStack] = createRequiredContext<WorkOrderStackProps>(
  'Props context provider is not mounted.',
);
