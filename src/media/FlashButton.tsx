import { TouchableOpacity } from 'react-native';
import { AnalyticsEventName, ClickElementType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { Flash1 } from '#/components/icons/Flash1';
import { FlashOff } from '#/components/icons/FlashOff';

type Props = { disabled: boolean; flashEnabled: boolean; onPress(): void };

/** The scanner's light; the icon shows what a press will do. */
export function FlashButton({ disabled, flashEnabled, onPress }: Props) {
  const track = useTrack();
  const Icon = flashEnabled ? FlashOff : Flash1;

  const press = () => {
    onPress();
    track(AnalyticsEventName.ELEMENT_CLICKED, {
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
      accessibilityState={{ checked: flashEnabled, disabled }}
      disabled={disabled}
      hitSlop={20}
      onPress={press}
    >
      <Icon size={24} color="onPrimary" />
    </TouchableOpacity>
  );
}
