import { Field } from '#/components/fields/Field';
import { Typography } from '#/components/Typography';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { EditLink } from './EditLink';

type Props = { workOrder: WorkOrderOnPage; onEdit(): void };

/** How a technician gets in. */
export function FacilityInformationFields({ workOrder, onEdit }: Props) {
  const { facilityAccessInfo } = workOrder;
  return (
    <Field
      label={WorkOrderScreenStrings.facilityAccessDetailsLabel}
      action={
        <EditLink
          field={WorkOrderScreenStrings.facilityAccessDetailsLabel}
          workOrder={workOrder}
          hasValue={Boolean(facilityAccessInfo)}
          onPress={onEdit}
        />
      }
    >
      {/* Without any the line stays empty: "Add" says enough. */}
      <Typography role="body">{facilityAccessInfo}</Typography>
    </Field>
  );
}
