import { createRequiredContext } from '#/hooks/createRequiredContext';

/** The work order to open, with what the previous screen already knows about it. */
export type OpenedWorkOrder = {
  workOrderId: string;
  /** The organization to which the work order belongs. */
  clientId?: string;
  /** Whether the work order was just submitted to a verified vendor. */
  verifiedVendorSubmitted?: boolean;
};

export type WorkOrderStackProps = OpenedWorkOrder & {
  /** Opens another work order on top of this one. */
  onShowWorkOrder(workOrderId: string): void;
};

/** Gives the routes access to the props of `WorkOrderStack`. */
export const [WorkOrderPropsProvider, useWorkOrderStack] = createRequiredContext<WorkOrderStackProps>(
  'Props context provider is not mounted.',
);
