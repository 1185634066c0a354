import { Animated, StyleSheet } from 'react-native';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';
import { Touchable } from '../Touchable';
import { slopAround } from '../touchArea';
import { useFlagAnimation } from '../useFlagAnimation';

type Props = {
  value: boolean;
  disabled?: boolean;
  onChange(value: boolean): void;
  /** Tells screen readers what the switch is for. */
  accessibilityLabel?: string;
};

/** A switch that moves only when its owner passes the new `value`. */
export function Switch({ value, disabled = false, onChange, accessibilityLabel }: Props) {
  const { surface, icon } = useTheme().palette;
  const { makeShadow } = useShadows();
  const progress = useFlagAnimation(value, 200);
  const interactive = disabled ? 'interactiveDisabled' : 'interactive';

  const between = (off: string, on: string) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [off, on] });

  return (
    <Touchable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      disabled={disabled}
      hitSlop={{ top: slopAround(24), bottom: slopAround(24), left: slopAround(40), right: slopAround(40) }}
      onPress={() => onChange(!value)}
      style={styles.box}
    >
      <Animated.View
        style={[
          styles.track,
          {
            backgroundColor: between(
              disabled ? surface.secondaryDisabled : surface.secondary,
              surface[interactive],
            ),
          },
        ]}
      />
      <Animated.View
        style={[
          makeShadow(2),
          styles.knob,
          {
            left: progress.interpolate({ inputRange: [0, 1], outputRange: [2, 18] }),
            backgroundColor: between(surface.default, icon[interactive]),
          },
        ]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { width: 40, height: 24, alignItems: 'center', justifyContent: 'center' },
  track: { width: 32, height: 12, borderRadius: 8 },
  knob: { position: 'absolute', top: 2, width: 20, height: 20, borderRadius: 10 },
});
