import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { unreachable, useIsAppCovered } from '#/components/layout/AppLayer';
import { isFocusFree } from '#/components/layout/focusKeeper.web';
import { moveFocusInto, useReturningFocus } from '#/components/layout/layerFocus.web';

/**
 * Keeps the keyboard's focus out of covered screens. A screen that opens gets the focus. When the user returns to a
 * screen, the focus is where it was.
 */
export function Reachable({ children }: { children: ReactElement }) {
  const isAppCovered = useIsAppCovered();
  const isCovered = !useIsFocused() || isAppCovered;
  const viewRef = useRef<ViewInstance>(null);
  const { onFocus } = useReturningFocus(isCovered);

  useEffect(() => {
    if (!isCovered && isFocusFree()) moveFocusInto(viewRef.current);
  }, [isCovered]);

  return (
    <View
      ref={viewRef}
      style={{ flex: 1 }}
      onFocus={(event) => {
        onFocus(event);
        // A screen around this one remembers only the focus of its own elements, such as its tabs.
        event.stopPropagation();
      }}
      {...(isCovered && unreachable)}
    >
      {children}
    </View>
  );
}
