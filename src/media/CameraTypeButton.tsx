import { CameraSettingsRotate1 } from '#/components/icons/CameraSettingsRotate1';
import { TouchableOpacity } from '#/components/Touchable';
import { slopAround } from '#/components/touchArea';

/** Switches between the front and the back camera. */
export function CameraTypeButton({ onPress }: { onPress(): void }) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Switch camera"
      hitSlop={slopAround(24)}
      onPress={onPress}
    >
      <CameraSettingsRotate1 size={24} color="onPrimary" />
    </TouchableOpacity>
  );
}
