import { IconButton } from '#/components/IconButton';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { SupportRequestScreenStrings } from '#/strings/SupportRequestScreenStrings';
import { SupportRequestsScreenStrings } from '#/strings/SupportRequestsScreenStrings';

type Props = {
  workOrder: { canEscalate: boolean };
  /** The open support request, if there is one. */
  currentEscalation: object | null | undefined;
  onCreate(): void;
  onShow(): void;
};

/** The flag in the header of a work order's page. It opens a new support request, or the one that is open already. */
export function SupportRequestIconButton({ workOrder, currentEscalation, onCreate, onShow }: Props) {
  const { canEscalate } = workOrder;
  if (!canEscalate && !currentEscalation) return null;
  return (
    <IconButton
      icon={FlagPlain3}
      color="critical"
      accessibilityLabel={
        canEscalate ? SupportRequestsScreenStrings.createButtonLabel : SupportRequestScreenStrings.title
      }
      onPress={canEscalate ? onCreate : onShow}
    />
  );
}
