import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Typography } from '../Typography';
import type { useFloatingLabelInput } from './useFloatingLabelInput';

const AnimatedTypography = Animated.createAnimatedComponent(Typography);

type Props = ReturnType<typeof useFloatingLabelInput>['label'] & {
  children: string;
  style: StyleProp<ViewStyle>;
};

/** The label that `useFloatingLabelInput` moves. Touches go through it to the input. */
export function FloatingLabel({ id, top, fontSize, color, onLayout, children, style }: Props) {
  return (
    <Animated.View aria-hidden onLayout={onLayout} style={[{ pointerEvents: 'none' }, style, { top }]}>
      <AnimatedTypography id={id} role="label-small" style={{ fontSize, color }}>
        {children}
      </AnimatedTypography>
    </Animated.View>
  );
}
