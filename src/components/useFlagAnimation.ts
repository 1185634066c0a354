import { useEffect, useRef, useState } from 'react';
import { Animated, type EasingFunction, Platform } from 'react-native';
import { useValueRef } from '#/hooks/useValueRef';

type Options = {
  easing?: EasingFunction;
  /** For opacity and transforms only: the system then moves them while the app is busy. */
  useNativeDriver?: boolean;
  /** The value has arrived at 1 (true) or 0 (false), and wasn't sent back on its way. */
  onArrive?(flag: boolean): void;
};

/**
 * A number that runs to 1 while the flag is true and back to 0 while it is false, from wherever it stands.
 * It starts at 0: what first shows with the flag on moves into place.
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
