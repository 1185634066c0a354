import { Divider } from '#/components/layout/Divider';

/** The line between two work orders in a list. */
export const WorkOrderDivider = () => <Divider marginHorizontal={24} />;
