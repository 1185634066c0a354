import { Divider } from '#/components/layout/Divider';

/** Stands between the cards of work orders. */
export const WorkOrderDivider = () => <Divider marginHorizontal={24} />;
