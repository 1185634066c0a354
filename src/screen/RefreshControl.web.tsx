import { useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  type RefreshControlProps,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { Circle } from '#/components/layout/Circle';
import { useValueRef } from '#/hooks/useValueRef';

const triggerDistance = 80;

/** Pull-to-refresh for browsers, with a finger or the mouse. react-native-web has none. */
export function RefreshControl({ refreshing, onRefresh, enabled = true, children }: RefreshControlProps) {
  const frameRef = useRef<ViewInstance>(null);
  const [pull] = useState(() => new Animated.Value(0));
  const [isPulled, setPulled] = useState(false);
  const latest = useValueRef({ refreshing, onRefresh, enabled });

  const [{ panHandlers }] = useState(() => {
    const isAtTop = () => {
      const scrollView = (frameRef.current as unknown as HTMLElement | null)?.firstElementChild;
      return scrollView?.scrollTop === 0;
    };
    const letGo = () =>
      Animated.timing(pull, { toValue: 0, duration: 200, useNativeDriver: false }).start(() =>
        setPulled(false),
      );
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        Boolean(latest.current.enabled && latest.current.onRefresh) &&
        !latest.current.refreshing &&
        dy > 10 &&
        dy > 2 * Math.abs(dx) &&
        isAtTop(),
      onPanResponderGrant: () => setPulled(true),
      onPanResponderMove: (_event, { dy }) => pull.setValue(Math.min(dy, triggerDistance)),
      onPanResponderRelease: (_event, { dy }) => {
        letGo();
        if (dy >= triggerDistance) latest.current.onRefresh?.();
      },
      onPanResponderTerminate: letGo,
    });
  });

  return (
    <View ref={frameRef} style={styles.frame} {...panHandlers}>
      {children}
      {(isPulled || refreshing) && (
        <Animated.View
          style={[styles.indicator, { transform: [{ translateY: refreshing ? triggerDistance : pull }] }]}
        >
          <Circle size={40}>
            <LoadingSpinner />
          </Circle>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Without `userSelect`, pulling with the mouse would select text.
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', userSelect: 'none' },
  indicator: { position: 'absolute', top: -40, alignSelf: 'center', pointerEvents: 'none' },
});
