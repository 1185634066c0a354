import { Field } from '#/components/fields/Field';
import { Typography } from '#/components/Typography';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { EditLink } from './EditLink';

type Props = { workOrder: WorkOrderOnPage; onEdit(): void };

/** Shows how a technician gets into the facility. */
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
      <Typography role="body">{facilityAccessInfo}</Typography>
    </Field>
  );
}
