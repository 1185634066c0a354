import { Flash1 } from '#/components/icons/Flash1';
import { FlashOff } from '#/components/icons/FlashOff';
import { TouchableOpacity } from '#/components/Touchable';
import { slopAround } from '#/components/touchArea';

type Props = { flashEnabled: boolean; onPress(): void };

/** Switches the camera's flash. The icon shows whether it is on. */
export function FlashIconButton({ flashEnabled, onPress }: Props) {
  const Icon = flashEnabled ? Flash1 : FlashOff;
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel="Flash"
      aria-checked={flashEnabled}
      hitSlop={slopAround(24)}
      onPress={onPress}
    >
      <Icon size={24} color="onPrimary" />
    </TouchableOpacity>
  );
}
