import { type ReactNode, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { ArrowDown1 } from '../icons/ArrowDown1';
import type { Icon } from '../icons/createIcon';
import { isEmptyContent } from '../isEmptyContent';
import { Column } from '../layout/Column';
import { Spacer } from '../layout/Spacer';
import { TextOrView } from '../layout/TextOrView';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';
import { useFlagAnimation } from '../useFlagAnimation';

type Props = {
  label: string;
  /** The chosen value, if there is one. */
  valueText?: ReactNode;
  /** The value is a view of several lines. */
  extendedValue?: boolean;
  Icon?: Icon;
  onPress(): void;
  disabled?: boolean;
  hasError?: boolean;
};

/** Looks like a field, and opens something else in which the user chooses the value. */
export function SelectorTrigger({
  label,
  valueText,
  extendedValue = false,
  Icon,
  onPress,
  disabled = false,
  hasError = false,
}: Props) {
  const { surface, border } = useTheme().palette;
  const { fontScale } = useWindowDimensions();
  const [isHeld, setHeld] = useState(false);
  const progress = useFlagAnimation(isHeld, 100);
  const hasValue = !isEmptyContent(valueText);
  const labelColor = hasError ? 'critical' : 'subdued';
  const borderWidth = hasError ? 2 : 1;

  return (
    <Touchable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => setHeld(true)}
      onPressOut={() => setHeld(false)}
    >
      <Animated.View
        style={{
          flexDirection: 'row',
          gap: 16,
          minHeight: 62,
          borderRadius: 8,
          borderWidth,
          borderColor: hasError ? border.critical : border.default,
          // Keeps the content in place when the border gets thicker.
          paddingHorizontal: 17 - borderWidth,
          paddingVertical: 8 - borderWidth,
          opacity: disabled ? 0.5 : 1,
          backgroundColor: progress.interpolate({
            inputRange: [0, 1],
            outputRange: [surface.default, surface.pressed],
          }),
        }}
      >
        {Icon && (
          <Column marginTop={extendedValue && hasValue ? 0 : 11}>
            <Icon size={24} />
          </Column>
        )}
        <Column flex={1}>
          {hasValue ? (
            <>
              <Typography role="label-small" color={labelColor}>
                {label}
              </Typography>
              <Spacer size={4} />
              <TextOrView role="body">{valueText}</TextOrView>
            </>
          ) : (
            <Typography
              role="label-large"
              color={labelColor}
              // With any text size, the middle of the first line stays 23 points from the top, like that of the icon.
              style={{ marginTop: Math.max(0, 23 - 12 * fontScale) }}
            >
              {label}
            </Typography>
          )}
        </Column>
        <Column padding={4} justifyContent="center">
          <ArrowDown1 size={16} />
        </Column>
      </Animated.View>
    </Touchable>
  );
}
