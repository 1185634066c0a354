import type { ReactNode } from 'react';
import { Pressable as PlatformPressable, type PressableProps } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { getTextOfNode } from './getTextOfNode';

type Props = Omit<PressableProps, 'children' | 'onPress'> & {
  children?: ReactNode;
  onPress?(): void;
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
    <PlatformPressable accessibilityRole="button" {...pressable} onPress={press}>
      {children}
    </PlatformPressable>
  );
}
