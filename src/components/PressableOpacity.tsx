import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { getTextOfNode } from './getTextOfNode';
import type { PressableProps } from './Pressable';
import { TouchableOpacity } from './Touchable';

/** An area that dims while it is pressed. */
export function PressableOpacity({
  children,
  onPress,
  trackingId,
  trackingLabel,
  ...pressable
}: PressableProps) {
  const reportClick = useClickReport();

  const press = () => {
    onPress?.();
    const label = trackingLabel || getTextOfNode(children);
    reportClick({ elementType: ClickElementType.BUTTON, trackingId, label });
  };

  return (
    <TouchableOpacity accessibilityRole="button" {...pressable} onPress={press}>
      {children}
    </TouchableOpacity>
  );
}
