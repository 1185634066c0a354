import { createRequiredContext } from '#/hooks/createRequiredContext';

/** The work order that is opened, with what whoever opens it knows of it. */
export type OpenedWorkOrder = {
  workOrderId: string;
  /** The organization that it belongs to. */
  clientId?: string;
  /** Whether it was just submitted with a verified vendor. */
  verifiedVendorSubmitted?: boolean;
};

export type WorkOrderStackProps = OpenedWorkOrder & {
  /** Opens another work order on top of this one. */
  onShowWorkOrder(workOrderId: string): void;
};

/** What the opened work order's stack was given, for its routes. */
export const [WorkOrderPropsProvider, useWorkOrderStack] = createRequiredContext<WorkOrderStackProps>(
  'Props context provider is not mounted.',
);
