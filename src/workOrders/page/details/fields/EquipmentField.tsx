import { Field } from '#/components/fields/Field';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { formatBarcode } from '#/formatting/formatBarcode';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { EditLink } from './EditLink';

type Props = { workOrder: WorkOrderOnPage; onEdit(): void };

export function EquipmentField({ workOrder, onEdit }: Props) {
  const { equipment } = workOrder;
  return (
    <Field
      label={WorkOrderScreenStrings.equipment}
      action={
        <EditLink
          field={WorkOrderScreenStrings.equipment}
          workOrder={workOrder}
          hasValue={equipment !== null}
          onPress={onEdit}
        />
      }
    >
      {equipment && (
        <Column>
          <Typography role="body">{equipment.name}</Typography>
          {equipment.barCode && <Typography role="body">{formatBarcode(equipment.barCode)}</Typography>}
        </Column>
      )}
    </Field>
  );
}
