import { LinkText } from '#/components/LinkText';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

type Props = {
  /** The field's label. Screen readers need it, because the text of all these links is the same. */
  field: string;
  workOrder: { canEditWorkOrder: boolean };
  /** Without a value, the link says "Add" instead of "Edit". */
  hasValue?: boolean;
  onPress(): void;
};

/** Opens the form for a field. Only users who may edit the work order see this link. */
export function EditLink({ field, workOrder, hasValue = true, onPress }: Props) {
  if (!workOrder.canEditWorkOrder) return null;
  const text = hasValue ? WorkOrderScreenStrings.editButtonLabel : WorkOrderScreenStrings.addButtonLabel;
  return (
    <LinkText accessibilityLabel={`${text} ${field}`} onPress={onPress}>
      {text}
    </LinkText>
  );
}
