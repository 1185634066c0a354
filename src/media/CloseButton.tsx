import { IconOnPhoto } from '#/components/IconOnPhoto';
import { Close } from '#/components/icons/Close';
import { TouchableOpacity } from '#/components/Touchable';
import { slopAround } from '#/components/touchArea';

/** Closes a full-screen picture or the camera. */
export const CloseButton = ({ onPress }: { onPress(): void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel="Close"
    hitSlop={slopAround(36)}
    onPress={onPress}
  >
    <IconOnPhoto Icon={Close} size={24} />
  </TouchableOpacity>
);
