import { Children, type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { TextOrView } from '#/components/layout/TextOrView';
import type { TypographyRole } from '#/components/Typography';
import { useValueRef } from '#/hooks/useValueRef';
import type { TextColor } from '#/theme/theme';
import { measureInContent } from './measureInContent';
import { useBaseScreen } from './ScreenProvider';

type Props = {
  children?: ReactNode;
  role?: TypographyRole;
  color?: TextColor;
  titleIcon?: ReactNode;
};

/** Joins a text that JSX has split into several children. */
function joinText(children: ReactNode): ReactNode {
  const parts = Children.toArray(children);
  return parts.every((part) => typeof part !== 'object') ? parts.join('') : children;
}

/** The large title of a screen. When it is scrolled out of sight, the navigation bar shows it. */
export function BaseScreenTitle({ children, role = 'screen-title', color, titleIcon = null }: Props) {
  const screen = useBaseScreen();
  const { scrollViewRef, addScrollListener, removeScrollListener, titleIdRef } = screen;
  const { addContentListener, removeContentListener, setTitle, setTitleIcon } = screen;
  const title = joinText(children);
  const contentRef = useValueRef({ title, titleIcon });
  const viewRef = useRef<View>(null);
  const bottomRef = useRef(0);

  const measure = () =>
    measureInContent(viewRef.current, scrollViewRef.current, (top, height) => {
      bottomRef.current = top + height;
    });

  useEffect(() => {
    let ownId: number | undefined;

    const undock = () => {
      // The navigation bar may show another title by now.
      if (ownId === undefined || titleIdRef.current !== ownId) return;
      setTitle(null);
      setTitleIcon(null);
      ownId = undefined;
    };
    const scrollListener = addScrollListener((y) => {
      if (y <= bottomRef.current) return undock();
      ownId = setTitle(contentRef.current.title);
      setTitleIcon(contentRef.current.titleIcon);
    });
    const contentListener = addContentListener(measure);
    return () => {
      undock();
      removeScrollListener(scrollListener);
      removeContentListener(contentListener);
    };
  }, []);

  return (
    <View
      ref={viewRef}
      onLayout={measure}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 24 }}
    >
      <TextOrView role={role} color={color} accessibilityRole="header">
        {title}
      </TextOrView>
      {titleIcon}
    </View>
  );
}
