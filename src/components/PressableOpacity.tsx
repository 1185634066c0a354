import { Pressable as PlatformPressable } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { getTextOfNode } from './getTextOfNode';
import type { PressableProps } from './Pressable';

/** An area that dims while it is pressed. */
export function PressableOpacity({
  style,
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
    <PlatformPressable
      accessibilityRole="button"
      {...pressable}
      onPress={press}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        state.pressed && { opacity: 0.2 },
      ]}
    >
      {children}
    </PlatformPressable>
  );
}
