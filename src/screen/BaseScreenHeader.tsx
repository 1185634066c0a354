import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useValueRef } from '#/hooks/useValueRef';
import { useTheme } from '#/theme/ThemeProvider';
import { useBaseScreen } from './ScreenProvider';
import { usePlaceInContent } from './usePlaceInContent';
import { type ScreenBackground, useScreenColor } from './useScreenColor';

type Props = {
  children?: ReactNode;
  /** The header's background while content scrolls under it. */
  background?: ScreenBackground;
  style?: StyleProp<ViewStyle>;
};

/** Sticks to the top of the screen. It must be a direct child of the scroll view, or one of a list's `headers`. */
export function BaseScreenHeader({ children, background = 'content', style }: Props) {
  const { palette } = useTheme();
  const color = useScreenColor(background);
  const { headers, registerHeader, deregisterHeader } = useBaseScreen();
  const headersRef = useValueRef(headers);
  const [looksDocked, setLooksDocked] = useState(false);

  const update = () => {
    const isDocked = scrolledRef.current > topRef.current;
    // Only the last header looks docked, because it pushes the others away.
    const isLast = headersRef.current.every(({ yRef }) => yRef.current <= topRef.current);
    setLooksDocked(isDocked && isLast);
  };
  const { viewRef, measure, scrolledRef, topRef } = usePlaceInContent(update);

  useEffect(() => {
    const id = registerHeader(topRef);
    return () => deregisterHeader(id);
  }, []);

  useEffect(update, [headers]);

  return (
    <View
      ref={viewRef}
      onLayout={measure}
      style={[
        // The line is always there, so that nothing moves when it becomes visible.
        { borderBottomWidth: 1, borderBottomColor: 'transparent' },
        looksDocked && { backgroundColor: color, borderBottomColor: palette.border.subdued },
        style,
      ]}
    >
      {children}
    </View>
  );
}
