import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { getTextOfNode } from './getTextOfNode';
import { Touchable, type TouchableProps } from './Touchable';

type Props = TouchableProps & {
  trackingId?: string;
  /** The area's name in analytics events. By default, its text. */
  trackingLabel?: string;
};

export type { Props as PressableProps };

/** An area that the user can press. It doesn't look different while it is pressed. */
export function Pressable({ children, onPress, trackingId, trackingLabel, ...pressable }: Props) {
  const reportClick = useClickReport();

  const press = () => {
    const label = trackingLabel || getTextOfNode(children);
    reportClick({ trackingId, elementType: ClickElementType.SECTION, link: null, label, option: null });
    onPress?.();
  };

  return (
    <Touchable accessibilityRole="button" {...pressable} onPress={press}>
      {children}
    </Touchable>
  );
}
