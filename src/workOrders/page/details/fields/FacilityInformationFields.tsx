import { Field } from '#/components/fields/Field';
import { Typography } from '#/components/Typography';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { type FacilityInformationParams, getFacilityInformationParams } from '../editParams';
import { EditLink } from './EditLink';

type Props = { workOrder: WorkOrderOnPage; onEdit(params: FacilityInformationParams): void };

/** How a technician gets in. */
export function FacilityInformationFields({ workOrder, onEdit }: Props) {
  const { facilityAccessInfo } = workOrder;
  return (
    <Field
      label={WorkOrderScreenStrings.facilityAccessDetailsLabel}
      action={
        <EditLink
          workOrder={workOrder}
          hasValue={Boolean(facilityAccessInfo)}
          onPress={() => onEdit(getFacilityInformationParams(workOrder))}
        />
      }
    >
      {/* Without any the line stays empty: "Add" says enough. */}
      <Typography role="body">{facilityAccessInfo}</Typography>
    </Field>
  );
}
