import type { ReactNode } from 'react';
import { Pressable as PlatformPressable, type PressableProps } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { getTextOfNode } from './getTextOfNode';

type Props = Omit<PressableProps, 'children' | 'onPress'> & {
  children?: ReactNode;
  onPress?(): void;
  trackingId?: string;
  /** What the report calls it; its text where there is none. */
  trackingLabel?: string;
};

export type { Props as PressableProps };

/** An area that can be pressed and shows nothing of it. */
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
