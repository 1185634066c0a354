import { Field } from '#/components/fields/Field';
import { SingleNeutralActionsUpDown } from '#/components/icons/SingleNeutralActionsUpDown';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

/** Says that another work order, with another vendor, has replaced this one. */
export const ReassignedCancellationSection = ({ workOrder }: { workOrder: { title: string } }) => (
  <Column gap={16}>
    <Row alignItems="center" gap={12}>
      <SingleNeutralActionsUpDown />
      <Typography role="heading3" accessibilityRole="header" style={{ flex: 1 }}>
        {WorkOrderScreenStrings.reassignedCancellationTitle}
      </Typography>
    </Row>
    <Typography role="body">{WorkOrderScreenStrings.reassignedCancellationDescription}</Typography>
    <Field label={WorkOrderScreenStrings.reassignedWorkOrder}>{workOrder.title}</Field>
  </Column>
);
