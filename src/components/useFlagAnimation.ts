import { useEffect, useRef, useState } from 'react';
import { Animated, type EasingFunction, Platform } from 'react-native';
import { useValueRef } from '#/hooks/useValueRef';

type Options = {
  easing?: EasingFunction;
  /** Keeps the animation smooth while the app is busy. Works only for opacity and transforms. */
  useNativeDriver?: boolean;
  /** Called when the value has reached 1 (true) or 0 (false). Not called if the flag changes before that. */
  onArrive?(flag: boolean): void;
};

/**
 * An animated value that moves to 1 while the flag is true, and to 0 while it is false. It always starts at 0. So if
 * the flag is true at first, the component is animated when it appears.
 */
export function useFlagAnimation(flag: boolean, duration: number, options: Options = {}): Animated.Value {
  const { easing, onArrive } = options;
  const useNativeDriver = Boolean(options.useNativeDriver) && Platform.OS !== 'web';
  const [progress] = useState(() => new Animated.Value(0));
  const hasMoved = useRef(false);
  const latest = useValueRef(onArrive);

  useEffect(() => {
    if (!flag && !hasMoved.current) return;
    hasMoved.current = true;
    Animated.timing(progress, { toValue: flag ? 1 : 0, duration, easing, useNativeDriver }).start(
      ({ finished }) => finished && latest.current?.(flag),
    );
  }, [flag]);

  useEffect(() => () => progress.stopAnimation(), []);
  return progress;
}
