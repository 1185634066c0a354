import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { unreachable, useIsAppCovered } from '#/components/layout/AppLayer';
import { isFocusFree } from '#/components/layout/focusKeeper.web';
import { moveFocusInto, useReturningFocus } from '#/components/layout/layerFocus.web';

/**
 * Keeps the keyboard's focus out of a screen that lies under another one. A screen that opens gets it, and one that
 * is back has it where it was.
 */
export function Reachable({ children }: { children: ReactElement }) {
  const isAppCovered = useIsAppCovered();
  const isCovered = !useIsFocused() || isAppCovered;
  const viewRef = useRef<View>(null);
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
        // A screen around this one keeps only what lies beside it, such as the tabs.
        event.stopPropagation();
      }}
      {...(isCovered && unreachable)}
    >
      {children}
    </View>
  );
}
