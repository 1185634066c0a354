import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useValueRef } from '#/hooks/useValueRef';
import { useTheme } from '#/theme/ThemeProvider';
import { measureInContent } from './measureInContent';
import { useBaseScreen } from './ScreenProvider';
import { type ScreenBackground, useScreenColor } from './useScreenColor';

type Props = {
  children?: ReactNode;
  /** The colour that covers what scrolls under the header. */
  background?: ScreenBackground;
  style?: StyleProp<ViewStyle>;
};

/** Sticks to the top of the screen's container, as its direct child or one of a list's `headers`. */
export function BaseScreenHeader({ children, background = 'content', style }: Props) {
  const { palette } = useTheme();
  const color = useScreenColor(background);
  const screen = useBaseScreen();
  const { scrollViewRef, headers, addScrollListener, addContentListener } = screen;
  const viewRef = useRef<View>(null);
  const topRef = useRef(0);
  const scrolledRef = useRef(0);
  const headersRef = useValueRef(headers);
  const [looksDocked, setLooksDocked] = useState(false);

  const update = () => {
    const isDocked = scrolledRef.current > topRef.current;
    // A header further down pushes this one away, and looks docked in its place.
    const isLast = headersRef.current.every(({ yRef }) => yRef.current <= topRef.current);
    setLooksDocked(isDocked && isLast);
  };

  const measure = () => {
    // Where it sticks says nothing about where it belongs.
    if (scrolledRef.current > topRef.current) return;
    measureInContent(viewRef.current, scrollViewRef.current, (top) => {
      topRef.current = top;
    });
  };

  useEffect(() => {
    const id = screen.registerHeader(topRef);
    const scrollListener = addScrollListener((y) => {
      scrolledRef.current = y;
      update();
    });
    const contentListener = addContentListener(measure);
    return () => {
      screen.deregisterHeader(id);
      screen.removeScrollListener(scrollListener);
      screen.removeContentListener(contentListener);
    };
  }, []);

  useEffect(update, [headers]);

  return (
    <View
      ref={viewRef}
      onLayout={measure}
      style={[
        // The line is always there, so that nothing moves when it shows.
        { borderBottomWidth: 1, borderBottomColor: 'transparent' },
        looksDocked && { backgroundColor: color, borderBottomColor: palette.border.subdued },
        style,
      ]}
    >
      {children}
    </View>
  );
}
