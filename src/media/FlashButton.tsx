import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { Flash1 } from '#/components/icons/Flash1';
import { FlashOff } from '#/components/icons/FlashOff';
import { TouchableOpacity } from '#/components/Touchable';

type Props = { disabled: boolean; flashEnabled: boolean; onPress(): void };

/** Switches the scanner's light. The icon shows what a press will do. */
export function FlashButton({ disabled, flashEnabled, onPress }: Props) {
  const reportClick = useClickReport();
  const Icon = flashEnabled ? FlashOff : Flash1;

  const press = () => {
    onPress();
    reportClick({
      trackingId: 'camera_flash_button',
      elementType: ClickElementType.BUTTON,
      link: null,
      label: 'Flash Button',
      option: String(flashEnabled),
    });
  };

  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel="Light"
      aria-checked={flashEnabled}
      disabled={disabled}
      hitSlop={20}
      onPress={press}
    >
      <Icon size={24} color="onPrimary" />
    </TouchableOpacity>
  );
}
