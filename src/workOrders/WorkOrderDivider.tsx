import { Divider } from '#/components/Divider';

/** Stands between the cards of work orders. */
export const WorkOrderDivider = () => <Divider marginHorizontal={24} />;
