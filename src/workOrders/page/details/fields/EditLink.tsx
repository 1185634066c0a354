import { LinkText } from '#/components/LinkText';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

type Props = {
  workOrder: { canEditWorkOrder: boolean };
  /** Whether there is something to edit, not only to add. */
  hasValue?: boolean;
  onPress(): void;
};

/** Leads from a field to where it is changed, for those who may. */
export function EditLink({ workOrder, hasValue = true, onPress }: Props) {
  if (!workOrder.canEditWorkOrder) return null;
  return (
    <LinkText onPress={onPress}>
      {hasValue ? WorkOrderScreenStrings.editButtonLabel : WorkOrderScreenStrings.addButtonLabel}
    </LinkText>
  );
}
