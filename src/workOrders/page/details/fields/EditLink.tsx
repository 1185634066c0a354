import { LinkText } from '#/components/LinkText';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

type Props = {
  /** The field's label: for a reader, all these links would have the same name. */
  field: string;
  workOrder: { canEditWorkOrder: boolean };
  /** Whether there is something to edit, not only to add. */
  hasValue?: boolean;
  onPress(): void;
};

/** Leads from a field to where it is changed, for those who may. */
export function EditLink({ field, workOrder, hasValue = true, onPress }: Props) {
  if (!workOrder.canEditWorkOrder) return null;
  const text = hasValue ? WorkOrderScreenStrings.editButtonLabel : WorkOrderScreenStrings.addButtonLabel;
  return (
    <LinkText accessibilityLabel={`${text} ${field}`} onPress={onPress}>
      {text}
    </LinkText>
  );
}
