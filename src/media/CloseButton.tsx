import { TouchableOpacity } from 'react-native';
import { Close } from '#/components/icons/Close';
import { slopAround } from '#/components/touchArea';

const size = 20;

/** Closes a full-screen picture or the camera. */
export function CloseButton({ onPress }: { onPress(): void }) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Close"
      hitSlop={slopAround(size)}
      onPress={() => onPress()}
      style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}
    >
      <Close size={24} color="onPrimary" />
    </TouchableOpacity>
  );
}
