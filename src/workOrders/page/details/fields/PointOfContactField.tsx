import { Field } from '#/components/fields/Field';
import { Column } from '#/components/layout/Column';
import { PhoneLink } from '#/components/PhoneLink';
import { Typography } from '#/components/Typography';
import { getFullName } from '#/session/getFullName';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { EditLink } from './EditLink';

type Props = { workOrder: WorkOrderOnPage; onEdit(): void };

/** Shows the person whom the vendor or the staff can call. */
export function PointOfContactField({ workOrder, onEdit }: Props) {
  const { pointOfContact } = workOrder;
  const user = pointOfContact?.user;
  const phone = user ? user.profile?.phone : pointOfContact?.phoneNumber;
  return (
    <Field
      label={WorkOrderScreenStrings.pointOfContactLabel}
      action={
        <EditLink
          field={WorkOrderScreenStrings.pointOfContactLabel}
          workOrder={workOrder}
          hasValue={pointOfContact !== null}
          onPress={onEdit}
        />
      }
    >
      {pointOfContact && (
        <Column gap={4}>
          <Typography role="body">{user ? getFullName(user) : pointOfContact.fullName}</Typography>
          {phone && <PhoneLink phone={phone} />}
          {/* The padding keeps the e-mail address out of the touch area of the phone number. */}
          {user && (
            <Typography role="body" style={{ paddingTop: phone ? 8 : 0 }}>
              {user.email}
            </Typography>
          )}
        </Column>
      )}
    </Field>
  );
}
